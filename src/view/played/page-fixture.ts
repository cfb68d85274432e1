import { vi } from 'vitest';
import type { RuntimeWorkerCommand, RuntimeWorkerMessage } from '../../runtime/protocol';
import { getFakeContext } from './canvas-fixture';

// What a browser gives to the view: workers, images, canvases and the page's events.

export class FakeWorker {
  static latest: FakeWorker;
  readonly commands: RuntimeWorkerCommand[] = [];
  /** The number of the last input. */
  lastInput = 0;
  isEnded = false;
  onmessage: ((event: { data: RuntimeWorkerMessage }) => void) | null = null;

  constructor() {
    FakeWorker.latest = this;
  }
  postMessage(command: RuntimeWorkerCommand): void {
    this.commands.push(command);
    if (command.type.startsWith('send_')) this.lastInput += 1;
    if (command.type !== 'shutdown') return;
    queueMicrotask(() => this.onmessage?.({ data: { type: 'runtime_files', writing: false } }));
  }
  terminate(): void {
    this.isEnded = true;
  }
}

let imagesArrive = Promise.resolve();
let heldImages = /./;

/** Images that are asked for from now on, or those of them with such addresses, arrive when the result is called. */
export function holdImages(addresses = /./): () => void {
  let arrive = () => {};
  heldImages = addresses;
  imagesArrive = new Promise((resolve) => {
    arrive = resolve;
  });
  return arrive;
}

/** Forty tiles a row. */
class FakeImage {
  src = '';
  readonly width = 1280;
  readonly height = 1184;
  decode(): Promise<void> {
    return heldImages.test(this.src) ? imagesArrive : Promise.resolve();
  }
}

/** The isometric art is there, but has no pictures. */
const EMPTY_ART = { profileSignature: 'none', entries: { none: '' } };
/** No other file is there. */
const fetchFile: typeof fetch = async (address) => {
  return /\/(vulture_tiles\.conf|projection-manifest\.json)$/.test(String(address))
    ? Response.json(EMPTY_ART)
    : new Response(null, { status: 404 });
};

interface PageListener {
  type: string;
  listener: unknown;
  signal?: AbortSignal;
}

const pageListeners = new Set<PageListener>();

/** The events that somebody still waits for. */
export function listPageListeners(): string[] {
  return [...pageListeners].filter(({ signal }) => !signal?.aborted).map(({ type }) => type);
}

/** Holds until globals are unstubbed and mocks restored. */
export function setUpFakePage(): void {
  imagesArrive = Promise.resolve();
  vi.stubGlobal('Worker', FakeWorker);
  vi.stubGlobal('Image', FakeImage);
  vi.stubGlobal('fetch', fetchFile);
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockImplementation(function (this: HTMLCanvasElement) {
    return getFakeContext(this) as never;
  });
  pageListeners.clear();
  for (const target of [window, document]) noteListeners(target);
}

function noteListeners(target: EventTarget): void {
  const { addEventListener, removeEventListener } = target;
  vi.spyOn(target, 'addEventListener').mockImplementation((type, listener, options) => {
    const signal = typeof options === 'object' ? options.signal : undefined;
    pageListeners.add({ type, listener, signal });
    addEventListener.call(target, type, listener, options);
  });
  vi.spyOn(target, 'removeEventListener').mockImplementation((type, listener, options) => {
    const removed = [...pageListeners].find((each) => each.type === type && each.listener === listener);
    if (removed) pageListeners.delete(removed);
    removeEventListener.call(target, type, listener, options);
  });
}
