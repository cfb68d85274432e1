import { isColorField, stepColorValue } from './color-steps';
import { isBackward, type NavigationDirection } from './navigation-keys';
import { isSlider, stepSliderValue } from './slider-steps';

/** A control with a value that the player without keys and pointer can only change step by step. */
export type AdjustableControl = HTMLInputElement | HTMLSelectElement;

export function isAdjustable(element: Element | null): element is AdjustableControl {
  return element instanceof HTMLSelectElement
    ? !element.disabled
    : isSlider(element) || isColorField(element);
}

/** The choices of a list stand one below the other when it is open, and a colour also gets brighter or darker. */
export function adjustControl(control: AdjustableControl, direction: NavigationDirection): void {
  const steps = isBackward(direction) ? -1 : 1;
  const isAcross = direction === 'left' || direction === 'right';
  if (isAcross || control instanceof HTMLSelectElement) stepControlValue(control, steps);
  else if (isColorField(control)) stepColorValue(control, 0, -steps);
}

export function stepControlValue(control: AdjustableControl, steps: number): void {
  if (steps === 0) return;
  if (control instanceof HTMLInputElement) {
    if (isColorField(control)) stepColorValue(control, steps, 0);
    else stepSliderValue(control, steps);
    return;
  }
  const last = control.options.length - 1;
  const index = Math.min(last, Math.max(0, control.selectedIndex + steps));
  if (index === control.selectedIndex) return;
  control.selectedIndex = index;
  control.dispatchEvent(new Event('input', { bubbles: true }));
  control.dispatchEvent(new Event('change', { bubbles: true }));
}
