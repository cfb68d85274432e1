import { stepSliderValue } from './slider-steps';

/** A control with a value that the player without keys and pointer can only change step by step. */
export type AdjustableControl = HTMLInputElement | HTMLSelectElement;

export function isAdjustable(element: Element | null): element is AdjustableControl {
  if (element instanceof HTMLSelectElement) return !element.disabled;
  return (
    element instanceof HTMLInputElement && ['range', 'number'].includes(element.type) && !element.disabled
  );
}

export function stepControlValue(control: AdjustableControl, steps: number): void {
  if (steps === 0) return;
  if (control instanceof HTMLSelectElement) {
    const last = control.options.length - 1;
    const index = Math.min(last, Math.max(0, control.selectedIndex + steps));
    if (index === control.selectedIndex) return;
    control.selectedIndex = index;
  } else if (control.type === 'range') {
    stepSliderValue(control, steps);
    return;
  } else if (steps > 0) control.stepUp(steps);
  else control.stepDown(-steps);
  control.dispatchEvent(new Event('input', { bubbles: true }));
  control.dispatchEvent(new Event('change', { bubbles: true }));
}
