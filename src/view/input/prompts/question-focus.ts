import type { NavigationDirection } from '../dialogs/navigation-keys';

/** What has the focus in an open menu: a line of the page, or a button under it. */
export interface QuestionFocus {
  /** Place among the lines of the page that can be chosen. */
  line: number;
  /** Place among the buttons; -1 while a line has the focus. */
  button: number;
}

/** How many of each there are. A menu without lines has no buttons. */
export interface QuestionFocusTargets {
  lines: number;
  buttons: number;
}

/** Up and Left lead from the first line to the last; only the way down enters the buttons. */
export function moveFocusByArrow(
  { line, button }: QuestionFocus,
  direction: NavigationDirection,
  { lines, buttons }: QuestionFocusTargets,
): QuestionFocus {
  const isForward = direction === 'down' || direction === 'right';
  if (button < 0) {
    const entersButtons = isForward && line >= lines - 1 && buttons > 0;
    return entersButtons ? { line, button: 0 } : { line: wrap(line + (isForward ? 1 : -1), lines), button };
  }
  if (isForward) return { line, button: Math.min(button + 1, buttons - 1) };
  const leavesButtons = direction === 'up' || button === 0;
  return leavesButtons ? { line: lines - 1, button: -1 } : { line, button: button - 1 };
}

/** Tab goes through the lines, then the buttons, and round again. */
export function moveFocusByTab(
  { line, button }: QuestionFocus,
  isBackwards: boolean,
  { lines, buttons }: QuestionFocusTargets,
): QuestionFocus {
  const place = button < 0 ? line : lines + button;
  const next = wrap(place + (isBackwards ? -1 : 1), lines + buttons);
  return next < lines ? { line: next, button: -1 } : { line, button: next - lines };
}

function wrap(place: number, count: number): number {
  return (place + count) % count;
}
