interface PadState {
  axes?: number[];
  /** The values of those that are touched, by number. */
  buttons?: Record<number, number>;
}

export function createFixtureGamepad({ axes = [0, 0, 0, 0], buttons = {} }: PadState) {
  const values = Array.from({ length: 17 }, (_, index) => buttons[index] ?? 0);
  return { connected: true, axes, buttons: values.map((value) => ({ value, pressed: value === 1 })) };
}

/** What the browser tells of its pads from now on. */
export function setFixtureGamepads(...states: PadState[]): void {
  const getGamepads = () => [null, ...states.map(createFixtureGamepad)];
  Object.defineProperty(navigator, 'getGamepads', { value: getGamepads, configurable: true });
}
