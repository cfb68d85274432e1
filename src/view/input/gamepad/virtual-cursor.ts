import { clickElementAtPoint, findClickTargetAtPoint } from '../dialogs/click-control';
import { getTopControllerOverlayElement } from '../dialogs/dialog-elements';
import './gamepad.css';

const HOVER_CLASS = 'vrl-controller-hover-target';
/** The ring around a click is gone by then, in milliseconds. */
const PULSE_MS = 260;

interface Point {
  x: number;
  y: number;
}

/** A cursor that a stick moves over the page. */
export class VirtualCursor {
  isVisible = false;
  /** Null until it is first needed; it then appears in the middle of what is open. */
  private place: Point | null = null;
  private elements: { cursor: HTMLElement; pulse: HTMLElement } | null = null;
  private pulseTimer: ReturnType<typeof setTimeout> | undefined;
  private hoverTarget: HTMLElement | null = null;

  /** What a click would press; null while the cursor is hidden. */
  findTarget(): HTMLElement | null {
    return this.isVisible && this.place ? findClickTargetAtPoint(this.place.x, this.place.y) : null;
  }

  /** In pixels of the page. */
  moveBy(dx: number, dy: number): void {
    const { x, y } = this.place ?? findFirstPlace();
    this.place = {
      x: Math.min(window.innerWidth, Math.max(0, x + dx)),
      y: Math.min(window.innerHeight, Math.max(0, y + dy)),
    };
    this.isVisible = true;
    const { cursor } = this.ensureElements();
    placeAt(cursor, this.place);
    cursor.hidden = false;
    this.markHoverTarget(this.findTarget());
  }

  hide(): void {
    if (!this.isVisible) return;
    this.isVisible = false;
    if (this.elements) this.elements.cursor.hidden = true;
    this.markHoverTarget(null);
  }

  /** Returns what it has pressed. */
  click(): HTMLElement | null {
    if (!this.isVisible || !this.place) return null;
    const target = clickElementAtPoint(this.place.x, this.place.y);
    if (target) this.pulseAt(this.place);
    return target;
  }

  private pulseAt(place: Point): void {
    const { pulse } = this.ensureElements();
    placeAt(pulse, place);
    pulse.hidden = false;
    pulse.classList.remove('is-active');
    // Without a layout in between the animation would not begin anew.
    pulse.getBoundingClientRect();
    pulse.classList.add('is-active');
    clearTimeout(this.pulseTimer);
    this.pulseTimer = setTimeout(() => {
      pulse.hidden = true;
    }, PULSE_MS);
  }

  dispose(): void {
    this.hide();
    clearTimeout(this.pulseTimer);
    this.elements?.cursor.remove();
    this.elements?.pulse.remove();
    this.elements = null;
  }

  private markHoverTarget(target: HTMLElement | null): void {
    if (target === this.hoverTarget) return;
    this.hoverTarget?.classList.remove(HOVER_CLASS);
    target?.classList.add(HOVER_CLASS);
    this.hoverTarget = target;
  }

  private ensureElements() {
    this.elements ??= {
      cursor: addRing('vrl-controller-virtual-cursor'),
      pulse: addRing('vrl-controller-virtual-cursor-pulse'),
    };
    return this.elements;
  }
}

function findFirstPlace(): Point {
  const overlay = getTopControllerOverlayElement();
  if (!overlay) return { x: window.innerWidth / 2, y: window.innerHeight / 2 };
  const { left, top, width, height } = overlay.getBoundingClientRect();
  return { x: left + width / 2, y: top + height / 2 };
}

function addRing(className: string): HTMLElement {
  const ring = document.createElement('div');
  ring.className = className;
  ring.ariaHidden = 'true';
  ring.hidden = true;
  document.body.append(ring);
  return ring;
}

function placeAt({ style }: HTMLElement, { x, y }: Point): void {
  style.left = `${Math.round(x)}px`;
  style.top = `${Math.round(y)}px`;
}
