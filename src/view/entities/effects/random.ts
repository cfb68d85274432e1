/** A whole number from the first to the last, both included. */
export function drawWholeNumber(first: number, last: number): number {
  return first + Math.floor(Math.random() * (last - first + 1));
}
