import { afterEach, beforeEach, vi } from 'vitest';

// For tests of what depends on the time of day.

/** Milliseconds since 1970. */
export const NOW = 1_700_000_000_000;

/** Holds the clock at NOW (`vi.setSystemTime` moves it) and keeps the log quiet; timers run as ever. */
export function holdClock(): void {
  beforeEach(() => {
    vi.useFakeTimers({ now: NOW, toFake: ['Date'] });
    vi.spyOn(console, 'log').mockImplementation(() => {});
  });

  afterEach(() => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  });
}
