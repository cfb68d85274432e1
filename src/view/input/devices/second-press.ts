import type { WorldView } from '../../world-view';
import { getInputOwner, getInputReceiver } from '../input-owner';
import { type Finger, getTouchOwner, isDoubleTap, startFinger } from './touch-finger';

/** Nobody reads a question and answers it sooner. */
const READING_MS = 400;

/**
 * Watches double clicks and double taps, on the map and on the interface. The first press may have answered a question or
 * closed a menu. The second is then meant for nobody, least of all for what has come to light under it.
 */
export class SecondPress {
  /** Whom the first press reached, or which question or text. */
  private receiver: unknown = null;
  private heardAtMs = 0;
  private lastFinger: Finger | null = null;
  private isIgnored = false;

  constructor(
    private readonly view: Pick<WorldView, 'core' | 'inputState' | 'directionQuestion' | 'pointerLock'>,
  ) {}

  /** To be called before others listen. */
  addListeners(): void {
    const { signal } = this.view.core.domEventAbortController;
    const listening = { capture: true, passive: false, signal };
    const press = (event: MouseEvent) => this.press(event, event.button === 0 && event.detail > 1);
    window.addEventListener('mousedown', press, listening);
    window.addEventListener('touchstart', (event) => this.press(event, this.isSecondTap(event)), listening);
    // Keys and pads click without a press.
    window.addEventListener(
      'click',
      (event) => event.detail > 0 && this.isIgnored && ignore(event),
      listening,
    );
  }

  private press(event: Event, isSecond: boolean): void {
    const receiver = this.findReceiver();
    const isTooSoon = event.timeStamp - this.heardAtMs < READING_MS;
    this.isIgnored = isSecond && isTooSoon && receiver !== this.receiver;
    if (this.isIgnored) {
      ignore(event);
      return;
    }
    this.receiver = receiver;
    this.heardAtMs = event.timeStamp;
  }

  private findReceiver(): unknown {
    const { core, inputState, pointerLock } = this.view;
    // In first person the click of a free mouse only gives it to the view.
    const isFree = core.isFpsMode() && !pointerLock.isActive && getInputOwner(inputState) === 'game';
    return isFree ? pointerLock : getInputReceiver(this.view);
  }

  private isSecondTap(event: TouchEvent): boolean {
    const { lastFinger } = this;
    this.lastFinger = startFinger(event.changedTouches[0], event, getTouchOwner(this.view.inputState));
    return isDoubleTap(lastFinger, this.lastFinger);
  }
}

function ignore(event: Event): void {
  event.preventDefault();
  event.stopImmediatePropagation();
}
