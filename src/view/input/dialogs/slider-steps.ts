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
  const low = Number(slider.min);
  const step = Number(slider.step) || 1;
  const value = Number(slider.value);
  const stepNumber = Math.round((value - low) / step) + wholeSteps;
  const nextValue = Math.min(Number(slider.max), Math.max(low, low + stepNumber * step));
  if (wholeSteps === 0 || nextValue === value) return false;
  setInputValue(slider, String(nextValue));
  return true;
}

/** React puts a `value` property of its own on the element and notices only changes that bypass it. */
export function setInputValue(input: HTMLInputElement, value: string): void {
  Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set?.call(input, value);
  input.dispatchEvent(new Event('input', { bubbles: true }));
  input.dispatchEvent(new Event('change', { bubbles: true }));
}
