/** The slider with the focus, when it lies in the container. */
export function getFocusedSlider(container: Element): HTMLInputElement | null {
  const focused = document.activeElement;
  return isSlider(focused) && container.contains(focused) ? focused : null;
}

export function isSlider(element: EventTarget | null): element is HTMLInputElement {
  return element instanceof HTMLInputElement && element.type === 'range' && !element.disabled;
}

/** Moves the slider as the browser's own arrow keys would; returns whether its value changed. */
export function stepSliderValue(slider: HTMLInputElement, steps: number): boolean {
  const wholeSteps = Math.trunc(steps);
  if (!Number.isFinite(wholeSteps) || wholeSteps === 0 || slider.disabled) return false;
  const bounds = [parseNumber(slider.min, 0), parseNumber(slider.max, 100)];
  const low = Math.min(...bounds);
  const high = Math.max(...bounds);
  const givenStep = parseNumber(slider.step, 1);
  const step = givenStep > 0 ? givenStep : 1;
  const value = parseNumber(slider.value, low);

  const stepNumber = Math.round((value - low) / step) + wholeSteps;
  const nextValue = Math.min(high, Math.max(low, low + stepNumber * step));
  if (Math.abs(nextValue - value) < step * 0.001) return false;
  setInputValue(slider, String(nextValue));
  return true;
}

function parseNumber(text: string, fallback: number): number {
  const value = Number.parseFloat(text);
  return Number.isFinite(value) ? value : fallback;
}

/** React puts a `value` property of its own on the element and notices only changes that bypass it. */
export function setInputValue(input: HTMLInputElement, value: string): void {
  Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set?.call(input, value);
  input.dispatchEvent(new Event('input', { bubbles: true }));
  input.dispatchEvent(new Event('change', { bubbles: true }));
}
