/** A click on the map; the modifier is 1 for the primary button and 2 for the secondary. */
interface MapClick {
  x: number;
  y: number;
  modifier: number;
}

export type TypedKey = number | MapClick;

const ESCAPE = 27;
const ENTER = 10;

/**
 * `\e` is Escape, `\n` Enter, `^X` Control and X, `{12,7}` a click on a cell and `{12,7,2}` one with the other button;
 * a backslash takes any other character as it is.
 */
export function parseKeys(text: string): TypedKey[] {
  const pattern = /\\(.)|\^([@-_a-z])|\{(\d+),(\d+)(?:,(\d))?\}|(.)/gsu;
  return [...text.matchAll(pattern)].map(([, escaped, control, x, y, modifier, plain]) => {
    if (x) return { x: Number(x), y: Number(y), modifier: Number(modifier ?? 1) };
    if (control) return control.toUpperCase().charCodeAt(0) - 64;
    if (escaped === 'e') return ESCAPE;
    if (escaped === 'n' || plain === '\n') return ENTER;
    return (escaped ?? plain).charCodeAt(0);
  });
}

/** Keys typed ahead of the game. */
export class KeyQueue {
  private readonly keys: TypedKey[] = [];
  private give: ((key: TypedKey) => void) | null = null;
  private onWanted: (() => void)[] = [];
  private isStopped = false;

  add(keys: string | readonly TypedKey[]): void {
    this.keys.push(...(typeof keys === 'string' ? parseKeys(keys) : keys));
    const { give } = this;
    if (!give || this.keys.length === 0) return;
    this.give = null;
    give(this.keys.shift() as TypedKey);
  }

  /** The next key, which may be typed later. */
  next(): Promise<TypedKey> {
    const key = this.keys.shift();
    if (key !== undefined) return Promise.resolve(key);
    return new Promise((resolve) => {
      this.give = resolve;
      this.tellWanted();
    });
  }

  /** The next key if it is there, for a game that can't wait. */
  takeNow(): number | null {
    const key = this.keys.shift();
    return typeof key === 'number' ? key : null;
  }

  /** Settles when somebody waits for a key that isn't typed yet, or when no more keys will be wanted. */
  whenWanted(): Promise<void> {
    if (this.give || this.isStopped) return Promise.resolve();
    return new Promise((resolve) => this.onWanted.push(resolve));
  }

  stop(): void {
    this.isStopped = true;
    this.tellWanted();
  }

  private tellWanted(): void {
    for (const tell of this.onWanted) tell();
    this.onWanted = [];
  }
}
