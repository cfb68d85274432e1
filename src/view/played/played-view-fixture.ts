import { afterEach, beforeEach, vi } from 'vitest';
import type { ClientOptions } from '../../config/client-options';
import type { RuntimeVersion } from '../../config/runtime-version';
import { getGlyphCatalogEntry, getStoneGlyph, setActiveGlyphCatalog } from '../../glyphs/glyph-registry';
import type {
  AwaitedInput,
  LevelRoom,
  MapGlyphEvent,
  QuestionEvent,
  RuntimeEvent,
  RuntimeWorkerMessage,
} from '../../runtime/protocol';
import { createQuestion } from '../../runtime/question';
import type { GameUiState } from '../interface/game-ui-state';
import { gameUiStore } from '../interface/game-ui-store';
import { createUiAdapter } from '../interface/ui-adapter';
import * as appearances from '../map/map-fixture';
import { WorldView } from '../world-view';
import { noteCopies } from './canvas-fixture';
import { FakeRenderer } from './gpu-fixture';
import { FakeWorker, listPageListeners, setUpFakePage } from './page-fixture';
import * as looks from './scene-looks-fixture';

// A whole view in a page without a GPU, whose game does what the test tells it. Time stands still between frames.
// For tests in the environment "happy-dom". They import nothing else that belongs to the view, or it would be loaded
// before the stand-ins are in place.
export const { item, monster, SYMBOL, symbol } = appearances;

vi.mock('three', async (importOriginal) => {
  const three = await importOriginal<typeof import('three')>();
  class DataArrayTexture extends three.DataArrayTexture {
    constructor(data: Uint8Array<ArrayBuffer>, width: number, height: number, depth: number) {
      super(noteCopies(data), width, height, depth);
    }
  }
  return { ...three, WebGLRenderer: createRenderer, DataArrayTexture };
});
/** Whoever draws a cell has to classify what is there. */
const drawing = vi.hoisted(() => ({ classifiedCells: 0 }));
vi.mock('../../glyphs/cell-classifier', async (importOriginal) => {
  const original = await importOriginal<typeof import('../../glyphs/cell-classifier')>();
  const classifyGlyphCell: typeof original.classifyGlyphCell = (cell) => {
    drawing.classifiedCells += 1;
    return original.classifyGlyphCell(cell);
  };
  return { ...original, classifyGlyphCell };
});

/** What the player was to hear, by the operations of the sound player, and what made it ready for that. */
const sounds = vi.hoisted(() => ({ heard: [] as string[], preparations: [] as string[] }));
vi.mock('../sound/gameplay-sound-player', () => ({
  GameplaySoundPlayer: function RecordingPlayer() {
    const record = (name: string) => () =>
      (name.startsWith('play') ? sounds.heard : sounds.preparations).push(name);
    return new Proxy({}, { get: (_target, name) => record(String(name)) });
  },
}));

interface GameOptions {
  clientOptions?: Partial<ClientOptions>;
  runtimeVersion?: RuntimeVersion;
  initOptions?: string[];
}

/** How a cell looks; what is left out the game doesn't tell. */
type Appearance = Partial<MapGlyphEvent> & Pick<MapGlyphEvent, 'glyph'>;

type KnownCells = ReadonlyMap<string, Appearance>;

let renderer: FakeRenderer;

/** A constructor, too. */
function createRenderer(): FakeRenderer {
  renderer = new FakeRenderer();
  return renderer;
}

const openViews: WorldView[] = [];

beforeEach(() => {
  vi.useFakeTimers();
  setUpFakePage();
});

afterEach(async () => {
  for (const view of openViews.splice(0)) view.dispose();
  // Until the last worker is given up.
  await vi.advanceTimersByTimeAsync(10_000);
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  gameUiStore.setState(gameUiStore.getInitialState(), true);
});

/** A view whose game has not answered yet. */
export async function openView({ clientOptions = {}, ...config }: GameOptions = {}) {
  await setActiveGlyphCatalog(config.runtimeVersion ?? '3.6.7');
  const worldView = new WorldView({
    uiAdapter: createUiAdapter(),
    characterCreationConfig: { mode: 'create', playMode: 'normal', ...config },
    clientOptions,
  });
  openViews.push(worldView);
  return {
    game: new PlayedGame(),
    view: new SeenView(renderer),
    player: new Player(worldView, clientOptions),
  };
}

export async function startGame(options?: GameOptions) {
  const played = await openView(options);
  await played.game.begins();
  return played;
}

/** The game, as its worker speaks and listens. */
export class PlayedGame {
  private worker = FakeWorker.latest;
  private readonly ground = new Map<string, Appearance>();
  /** What it tells to lie beneath things, by cell. */
  private readonly floors = new Map<string, number>();
  private hero = { x: 0, y: 0 };

  async begins(): Promise<void> {
    // The worker of the last game may still be ending.
    await vi.advanceTimersByTimeAsync(200);
    this.worker = FakeWorker.latest;
    this.posts({ type: 'runtime_ready' });
    await vi.advanceTimersByTimeAsync(0);
    this.takeHeard();
  }

  /** From now on it takes its time over each input, until `awaits`. */
  becomesSlow(): void {
    this.posts({ type: 'runtime_ready', confirmsInputs: true });
    this.awaits('command');
  }

  /** It has dealt with every input. */
  awaits(awaited: AwaitedInput): void {
    this.tells({ type: 'input_awaited', awaited, lastInput: this.worker.lastInput });
  }

  posts(data: RuntimeWorkerMessage): void {
    this.worker.onmessage?.({ data });
  }

  tells(event: RuntimeEvent): void {
    this.posts({ type: 'runtime_event', event });
  }

  says(text: string): void {
    this.tells({ type: 'text', text, window: 1, attr: 0 });
  }

  asks(text: string, choices = 'yn', more: Partial<QuestionEvent> = {}): void {
    this.tells(createQuestion('choice', text, { keys: [...choices], ...more }));
  }

  asksDirection(): void {
    this.tells(createQuestion('direction', 'In what direction?'));
  }

  showCell(x: number, y: number, appearance: Appearance): void {
    const cell = `${x},${y}`;
    // A blank is no ground.
    if (appearance.glyph === getStoneGlyph()) this.floors.delete(cell);
    else if (!isThing(appearance)) this.floors.set(cell, appearance.glyph);
    const shown = { floorUnderlayGlyph: this.floors.get(cell) ?? null, ...appearance };
    if (appearance.monsterId !== 0) this.ground.set(cell, shown);
    this.tells(describeCell(x, y, shown));
  }

  heroStepsTo(x: number, y: number): void {
    const left = this.ground.get(`${this.hero.x},${this.hero.y}`);
    this.tells({ type: 'player_position', x, y });
    if (left) this.showCell(this.hero.x, this.hero.y, left);
    this.showHero(x, y);
  }

  /** What the hero knows of this level, but for creatures. */
  get knownCells(): KnownCells {
    return new Map(this.ground);
  }

  /**
   * He is there before the old level is cleared away. What he knows of the new one is shown again. Without a number it is
   * none that he comes back to.
   */
  heroArrivesAt(
    x: number,
    y: number,
    known: KnownCells = new Map(),
    level: number | null = null,
    rooms: readonly LevelRoom[] = [],
  ): void {
    this.tells({ type: 'player_position', x, y });
    this.clearsMap(level, rooms);
    this.ground.clear();
    this.floors.clear();
    for (const [cell, appearance] of known) {
      const [column, row] = cell.split(',').map(Number);
      this.showCell(column, row, appearance);
    }
    this.showHero(x, y);
  }

  clearsMap(level: number | null = null, rooms: readonly LevelRoom[] = []): void {
    const identity = { dnum: 0, depth: level, dungeonName: null, branchTag: null };
    const levelIdentity = level === null ? null : { ...identity, dlevel: level, ledgerNo: level };
    this.tells({ type: 'clear_scene', levelIdentity, rooms });
  }

  /** Null for the ground alone. */
  tellsUnderfoot(thing: Appearance | null): void {
    const { x, y } = this.hero;
    if (thing) this.tells({ ...describeCell(x, y, thing), type: 'under_player_item_glyph' });
    else this.tells({ type: 'under_player_item_glyph_cleared', x, y });
  }

  private showHero(x: number, y: number): void {
    this.hero = { x, y };
    const shown = this.ground.get(`${x},${y}`);
    this.showCell(x, y, { ...monster(327), char: '@', monsterId: 0 });
    this.tellsUnderfoot(shown && isThing(shown) ? shown : null);
    this.awaitsCommand();
  }

  awaitsCommand(): void {
    this.tells({ type: 'map_cursor', ...this.hero, window: 3, source: 'curs' });
  }

  /** What it was sent since the last call: inputs as they are, other commands whole. */
  takeHeard(): unknown[] {
    return this.worker.commands.splice(0).map((command) => {
      if (command.type === 'send_input') return command.input;
      return command.type === 'send_input_sequence' ? command.inputs : command;
    });
  }

  get isEnded(): boolean {
    return this.worker.isEnded;
  }
}

function isThing({ glyph }: Appearance): boolean {
  return getGlyphCatalogEntry(glyph)?.kind !== 'cmap';
}

export function describeCell(x: number, y: number, appearance: Appearance): MapGlyphEvent {
  return {
    type: 'map_glyph',
    window: 3,
    x,
    y,
    char: null,
    color: null,
    tileIndex: null,
    symidx: null,
    glyphFlags: null,
    floorUnderlayGlyph: null,
    floorUnderlayChar: null,
    floorUnderlayColor: null,
    floorUnderlayTileIndex: null,
    floorUnderlaySymidx: null,
    ...appearance,
  };
}

export class Player {
  private options: Partial<ClientOptions>;

  constructor(
    /** What the interface does for the player. */
    readonly controls: WorldView,
    options: Partial<ClientOptions>,
  ) {
    this.options = options;
  }

  /** False when the browser must not act on the key as well. */
  presses(key: string, more: KeyboardEventInit = {}): boolean {
    return this.does(new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true, ...more }));
  }

  does(event: Event): boolean {
    return window.dispatchEvent(event);
  }

  changes(options: Partial<ClientOptions>): void {
    this.options = { ...this.options, ...options };
    this.controls.setClientOptions(this.options as ClientOptions);
  }

  leaves(): void {
    this.controls.dispose();
  }
}

/** What the player sees. */
export class SeenView {
  constructor(private readonly renderer: FakeRenderer) {}

  /** The interface is drawn from it alone. */
  get interface(): GameUiState {
    return gameUiStore.getState();
  }

  passFrames(count = 1): void {
    for (let frame = 0; frame < count; frame += 1) vi.advanceTimersToNextFrame();
  }

  /** Since the last call; what messages trigger is left to the sound player. */
  takeHeardSounds(): string[] {
    return sounds.heard.splice(0).filter((name) => name !== 'playMessageLogSoundEffects');
  }

  /** Since the last call. */
  takeSoundPreparations(): string[] {
    return sounds.preparations.splice(0);
  }

  /** Lets everything happen that takes its time. */
  async passTime(ms: number): Promise<void> {
    await vi.advanceTimersByTimeAsync(ms);
  }

  cellAt(x: number, y: number): looks.CellLook | null {
    return looks.findCell(this.renderer, x, y);
  }

  /** Of the ground or block, in heights of a wall. */
  heightAt(x: number, y: number): number | null {
    return looks.findHeight(this.renderer, x, y);
  }

  thingsAt(x: number, y: number): string[] {
    return looks.findThings(this.renderer, x, y);
  }

  bloodAt(x: number, y: number) {
    return looks.findBlood(this.renderer, x, y);
  }

  motionAt(x: number, y: number): string {
    return looks.describeMotion(this.renderer, x, y);
  }

  get camera(): looks.CameraLook {
    return looks.describeCamera(this.renderer);
  }

  get picture(): looks.PictureLook {
    return looks.describePicture(this.renderer);
  }

  get light(): looks.LightLook {
    return looks.describeLight(this.renderer);
  }

  /** What the GPU holds, by kind. */
  get gpuMemory(): string[] {
    return looks.listGpuMemory(this.renderer);
  }

  /** A new one makes the picture falter. */
  get shaders(): string[] {
    return [...this.renderer.shaders];
  }

  /** What the page still has of its views. */
  get remains() {
    return {
      listeners: listPageListeners(),
      elements: [...document.body.children].map(({ id, tagName }) => id || tagName),
      onGpu: this.gpuMemory,
      drawn: looks.countDrawn(this.renderer),
      frameCount: this.renderer.frameCount,
    };
  }

  /** How many cells something draws anew, some of them perhaps several times. */
  countRedrawn(act: () => void): number {
    const before = drawing.classifiedCells;
    act();
    this.passFrames();
    return drawing.classifiedCells - before;
  }
}
