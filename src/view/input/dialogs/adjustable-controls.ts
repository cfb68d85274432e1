import { isSlider, stepSliderValue } from './slider-steps';

/** A control with a value that the player without keys and pointer can only change step by step. */
export type AdjustableControl = HTMLInputElement | HTMLSelectElement;

export function isAdjustable(element: Element | null): element is AdjustableControl {
  return element instanceof HTMLSelectElement ? !element.disabled : isSlider(element);
}

export function stepControlValue(control: AdjustableControl, steps: number): void {
  if (steps === 0) return;
  if (control instanceof HTMLInputElement) {
    stepSliderValue(control, steps);
    return;
  }
  const last = control.options.length - 1;
  const index = Math.min(last, Math.max(0, control.selectedIndex + steps));
  if (index === control.selectedIndex) return;
  control.selectedIndex = index;
  control.dispatchEvent(new Event('input', { bubbles: true }));
  control.dispatchEvent(new Event('change', { bubbles: true }));
}
