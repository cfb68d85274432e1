import type { WorldView } from '../../world-view';
import { FirstPersonTouch, type FirstPersonTouchParts } from './first-person-touch';
import { OverheadTouch, type OverheadTouchParts } from './overhead-touch';

type TouchParts = OverheadTouchParts & FirstPersonTouchParts & Pick<WorldView, 'stage'>;

/** Fingers on the map. The page sends all events of a finger to what it first touched, so those on buttons stay there. */
export class TouchInput {
  private readonly overhead: OverheadTouch;
  private readonly firstPerson: FirstPersonTouch;

  constructor(private readonly view: TouchParts) {
    this.overhead = new OverheadTouch(view);
    this.firstPerson = new FirstPersonTouch(view);
  }

  addListeners(): void {
    const { core, stage } = this.view;
    const { signal } = core.domEventAbortController;
    const listen = (
      type: 'touchstart' | 'touchmove' | 'touchend' | 'touchcancel',
      act: (event: TouchEvent) => void,
    ) => {
      const handle = (event: TouchEvent) => {
        // The browser would scroll or zoom the page, and send the clicks of a mouse afterwards.
        if (event.cancelable) event.preventDefault();
        act(event);
      };
      stage.renderer.domElement.addEventListener(type, handle, { signal, passive: false });
    };
    listen('touchstart', (event) => this.start(event));
    listen('touchmove', (event) => this.gestures.handleTouchMove(event));
    listen('touchend', (event) => this.gestures.handleTouchEnd(event));
    listen('touchcancel', () => this.dropGestures());
    window.addEventListener('blur', () => this.dropGestures(), { signal });
  }

  private get gestures(): OverheadTouch | FirstPersonTouch {
    return this.view.core.isFpsMode() ? this.firstPerson : this.overhead;
  }

  private start(event: TouchEvent): void {
    // With the first finger nothing can be going on any more, whatever the page has missed.
    if (event.targetTouches.length === event.changedTouches.length) this.dropGestures();
    this.gestures.handleTouchStart(event);
  }

  /** What the fingers were about to do on the level that is gone. */
  clearLevel(): void {
    this.overhead.dropGestures();
  }

  dropGestures(): void {
    this.overhead.dropGestures();
    this.firstPerson.dropGestures();
  }
}
