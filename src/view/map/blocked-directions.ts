/** Directions go from 0 to 4 all the way round. A span may begin below 0 or end above 4. */
export interface Span {
  from: number;
  to: number;
}

/** Blocks that touch may miss each other by so much, as numbers are rounded. */
const TOLERANCE = 1e-9;

/** The directions in which blocks stand. */
export class BlockedDirections {
  /** In order, and none touches another. */
  private readonly spans: Span[] = [];

  get areAll(): boolean {
    return this.includeWithin(0, 4);
  }

  include({ from, to }: Span): boolean {
    if (from < 0) return this.includeWithin(from + 4, 4) && this.includeWithin(0, to);
    if (to > 4) return this.includeWithin(from, 4) && this.includeWithin(0, to - 4);
    return this.includeWithin(from, to);
  }

  add({ from, to }: Span): void {
    if (from < 0) {
      this.addWithin(from + 4, 4);
      this.addWithin(0, to);
    } else if (to > 4) {
      this.addWithin(from, 4);
      this.addWithin(0, to - 4);
    } else {
      this.addWithin(from, to);
    }
  }

  private includeWithin(from: number, to: number): boolean {
    return this.spans.some((span) => span.from <= from + TOLERANCE && span.to >= to - TOLERANCE);
  }

  private addWithin(from: number, to: number): void {
    const { spans } = this;
    let first = 0;
    while (first < spans.length && spans[first].to < from - TOLERANCE) first += 1;
    let end = first;
    const joined = { from, to };
    while (end < spans.length && spans[end].from <= to + TOLERANCE) {
      joined.from = Math.min(joined.from, spans[end].from);
      joined.to = Math.max(joined.to, spans[end].to);
      end += 1;
    }
    spans.splice(first, end - first, joined);
  }
}
