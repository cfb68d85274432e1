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
  /** Null until it is first needed; it then appears in the middle of what is open. */
  private place: Point | null = null;
  /** Null while the cursor is hidden. */
  private ring: HTMLElement | null = null;
  private hoverTarget: HTMLElement | null = null;

  /** What a click would press; null while the cursor is hidden. */
  findTarget(): HTMLElement | null {
    return this.ring && this.place && findClickTargetAtPoint(this.place.x, this.place.y);
  }

  /** In pixels of the page. */
  moveBy(dx: number, dy: number): void {
    const { x, y } = this.place ?? findFirstPlace();
    this.place = {
      x: Math.min(window.innerWidth, Math.max(0, x + dx)),
      y: Math.min(window.innerHeight, Math.max(0, y + dy)),
    };
    this.ring ??= addRing('vrl-controller-virtual-cursor');
    moveTo(this.ring, this.place);
    this.markHoverTarget(this.findTarget());
  }

  hide(): void {
    this.ring?.remove();
    this.ring = null;
    this.markHoverTarget(null);
  }

  /** Returns what it has pressed. */
  click(): HTMLElement | null {
    if (!this.ring || !this.place) return null;
    const target = clickElementAtPoint(this.place.x, this.place.y);
    if (target) showClickAt(this.place);
    return target;
  }

  private markHoverTarget(target: HTMLElement | null): void {
    if (target === this.hoverTarget) return;
    this.hoverTarget?.classList.remove(HOVER_CLASS);
    target?.classList.add(HOVER_CLASS);
    this.hoverTarget = target;
  }
}

function findFirstPlace(): Point {
  const overlay = getTopControllerOverlayElement();
  if (!overlay) return { x: window.innerWidth / 2, y: window.innerHeight / 2 };
  const { left, top, width, height } = overlay.getBoundingClientRect();
  return { x: left + width / 2, y: top + height / 2 };
}

function showClickAt(place: Point): void {
  const pulse = addRing('vrl-controller-virtual-cursor-pulse');
  moveTo(pulse, place);
  setTimeout(() => pulse.remove(), PULSE_MS);
}

function addRing(className: string): HTMLElement {
  const ring = document.createElement('div');
  ring.className = className;
  ring.ariaHidden = 'true';
  document.body.append(ring);
  return ring;
}

function moveTo({ style }: HTMLElement, { x, y }: Point): void {
  style.left = `${Math.round(x)}px`;
  style.top = `${Math.round(y)}px`;
}
