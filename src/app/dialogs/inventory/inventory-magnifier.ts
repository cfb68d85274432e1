import { placeInventoryContextMenu } from './menu-placement';

/** How far around the pointer lines grow, in pixels. */
const REACH = 240;
/** The share of the way that a line goes in a frame. */
const GROWING_PACE = 0.26;
const SHRINKING_PACE = 0.2;
const SETTLED_DIFFERENCE = 0.0015;
/** Pixels kept free above and below the line whose menu is open. */
const LIST_MARGIN = 6;

const HOVER_WEIGHT = '--vrl-inv-hover';

/**
 * Enlarges the lines near the pointer. It tells each line its weight, from 0 to 1, by a style variable; the style
 * sheet makes a size of it.
 */
export class InventoryMagnifier {
  private readonly weights = new Map<HTMLElement, number>();
  /** In pixels of the window; null while nothing points at the list. */
  private pointerY: number | null = null;
  private frame = 0;
  private readonly listeners = new AbortController();

  constructor(private readonly list: HTMLElement) {
    const options = { signal: this.listeners.signal, passive: true };
    const followPointer = ({ pointerType, clientY }: PointerEvent) => {
      if (pointerType !== 'touch') this.pointAt(clientY);
    };
    // A finger that scrolls the list sends no more pointer events.
    const followTouch = ({ touches }: TouchEvent) => this.pointAt(touches[0]?.clientY ?? null);
    list.addEventListener('pointermove', followPointer, options);
    list.addEventListener('pointerleave', () => this.pointAt(null), options);
    for (const type of ['touchstart', 'touchmove', 'touchend', 'touchcancel'] as const) {
      list.addEventListener(type, followTouch, options);
    }
    list.addEventListener('scroll', () => this.requestStep(), options);
    window.addEventListener('resize', () => this.requestStep(), options);
  }

  private pointAt(y: number | null): void {
    this.pointerY = y;
    this.requestStep();
  }

  requestStep(): void {
    this.frame ||= requestAnimationFrame(() => this.step());
  }

  dispose(): void {
    this.listeners.abort();
    cancelAnimationFrame(this.frame);
    for (const row of this.weights.keys()) row.style.removeProperty(HOVER_WEIGHT);
  }

  private step(): void {
    this.frame = 0;
    const rows = [...this.list.querySelectorAll<HTMLElement>('.vrl-inventory-item')];
    const activeRow = rows.find((row) => row.matches('.vrl-inventory-item-active'));
    // All are measured before any is changed, or the page would be laid out anew for each.
    const centers = rows.map(getCenterY);
    const focusY = activeRow ? getCenterY(activeRow) : this.pointerY;
    const pace = focusY === null ? SHRINKING_PACE : GROWING_PACE;

    const previousWeights = new Map(this.weights);
    this.weights.clear();
    rows.forEach((row, index) => {
      const target = focusY === null ? 0 : getWeightAt(Math.abs(focusY - centers[index]));
      const previous = previousWeights.get(row) ?? 0;
      const next = previous + (target - previous) * pace;
      const isSettled = Math.abs(target - next) <= SETTLED_DIFFERENCE;
      if (!isSettled) this.requestStep();
      const weight = isSettled ? target : next;
      this.weights.set(row, weight);
      row.style.setProperty(HOVER_WEIGHT, weight.toFixed(4));
    });
    if (!activeRow) return;
    keepInView(activeRow, this.list);
    placeInventoryContextMenu();
  }
}

/** Falls off softly with the distance. */
function getWeightAt(distance: number): number {
  const closeness = Math.max(0, 1 - distance / REACH);
  return closeness * closeness * (3 - 2 * closeness);
}

function getCenterY(row: HTMLElement): number {
  const { top, height } = row.getBoundingClientRect();
  return top + height / 2;
}

function keepInView(row: HTMLElement, list: HTMLElement): void {
  const { top, bottom } = row.getBoundingClientRect();
  const frame = list.getBoundingClientRect();
  const below = bottom - (frame.bottom - LIST_MARGIN);
  const above = frame.top + LIST_MARGIN - top;
  if (below > 0.5) list.scrollTop += below;
  else if (above > 0.5) list.scrollTop -= above;
}
