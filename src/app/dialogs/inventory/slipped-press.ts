const LONGEST_TAP_MS = 200;

/**
 * Lines that grow move away from under a finger, whose tap then clicks another line or none. Such a click is given
 * to the line that was meant, until the returned function is called.
 */
export function correctSlippedPresses(
  list: HTMLElement,
  onPress: (row: HTMLElement, clientX: number) => void,
): () => void {
  let press: PointerEvent | null = null;
  const rememberPress = (event: PointerEvent) => {
    press = event;
  };
  const handleClick = (event: MouseEvent) => {
    if (!press || event.timeStamp - press.timeStamp > LONGEST_TAP_MS) return;
    const row = (press.target as Element).closest<HTMLElement>('.vrl-inventory-item');
    if (!row || row.contains(event.target as Node)) return;
    event.stopPropagation();
    onPress(row, press.clientX);
  };
  list.addEventListener('pointerdown', rememberPress);
  list.addEventListener('click', handleClick, { capture: true });
  return () => {
    list.removeEventListener('pointerdown', rememberPress);
    list.removeEventListener('click', handleClick, { capture: true });
  };
}
