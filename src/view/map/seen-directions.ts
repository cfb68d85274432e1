/** Directions go from 0 to 4 all the way round. A span may begin below 0 or end above 4. */
export interface Span {
  from: number;
  to: number;
}

/** Blocks that touch may miss each other by so much, as numbers are rounded. */
const TOLERANCE = 1e-9;

/** The directions in which the view is blocked. */
export class SeenDirections {
  /** In order, and none touches another. */
  private readonly blockedSpans: Span[] = [];

  get areAllBlocked(): boolean {
    const [first] = this.blockedSpans;
    return first !== undefined && first.from <= TOLERANCE && first.to >= 4 - TOLERANCE;
  }

  areBlocked({ from, to }: Span): boolean {
    if (from < 0) return this.isBlocked(from + 4, 4) && this.isBlocked(0, to);
    if (to > 4) return this.isBlocked(from, 4) && this.isBlocked(0, to - 4);
    return this.isBlocked(from, to);
  }

  block({ from, to }: Span): void {
    if (from < 0) {
      this.add(from + 4, 4);
      this.add(0, to);
    } else if (to > 4) {
      this.add(from, 4);
      this.add(0, to - 4);
    } else {
      this.add(from, to);
    }
  }

  private isBlocked(from: number, to: number): boolean {
    return this.blockedSpans.some((span) => span.from <= from + TOLERANCE && span.to >= to - TOLERANCE);
  }

  private add(from: number, to: number): void {
    const spans = this.blockedSpans;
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
