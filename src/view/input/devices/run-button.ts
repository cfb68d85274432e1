import './run-button.css';

import { MathUtils } from 'three';
import type { WorldView } from '../../world-view';

// In pixels of the page.
const SIZE = 82;
/** Above the thumb, which would hide the button otherwise. */
const OFFSET_Y = 170;
const LANDSCAPE_OFFSET_Y = 140;
/** From the edges of the view. */
const MARGIN = 8;

/** Appears above a thumb that is held in first person. Who lifts the thumb over it runs. */
export class RunButton {
  private readonly element = createElement();
  /** Null while it is not shown. */
  private center: { x: number; y: number } | null = null;
  /** The thumb is over it. */
  isActive = false;

  constructor(private readonly view: Pick<WorldView, 'core'>) {}

  get isShown(): boolean {
    return this.center !== null;
  }

  showAbove(x: number, y: number): void {
    const { mountElement } = this.view.core;
    const { left, top, right, bottom } =
      mountElement?.getBoundingClientRect() ?? new DOMRect(0, 0, innerWidth, innerHeight);
    const room = SIZE / 2 + MARGIN;
    const offsetY = innerWidth > innerHeight ? LANDSCAPE_OFFSET_Y : OFFSET_Y;
    this.center = {
      x: MathUtils.clamp(x, left + room, right - room),
      y: MathUtils.clamp(y - offsetY, top + room, bottom - room),
    };
    this.element.style.left = `${this.center.x - left}px`;
    this.element.style.top = `${this.center.y - top}px`;
    (mountElement ?? document.body).append(this.element);
  }

  /** The thumb has moved there. */
  follow(x: number, y: number): void {
    if (!this.center) return;
    this.isActive = Math.max(Math.abs(x - this.center.x), Math.abs(y - this.center.y)) <= SIZE / 2;
    this.element.classList.toggle('is-active', this.isActive);
  }

  hide(): void {
    this.center = null;
    this.isActive = false;
    this.element.classList.remove('is-active');
    this.element.remove();
  }
}

function createElement(): HTMLDivElement {
  const element = document.createElement('div');
  element.className = 'vrl-fps-touch-run-button';
  element.textContent = 'Run';
  element.ariaHidden = 'true';
  element.style.width = `${SIZE}px`;
  element.style.height = `${SIZE}px`;
  return element;
}
