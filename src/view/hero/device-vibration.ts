import { isIosTouchDevice } from '../../config/device';
import { vibrateThroughShell } from '../../foreign/native-shells';

/** Browsers know one strength only. A weaker vibration is made by pulse-width modulation, with this period. */
const PULSE_PERIOD_MS = 20;

/** `intensity` goes from 0 to 1, where the device knows more than one. Devices that can't vibrate do nothing. */
export function vibrateDevice(durationMs: number, intensity: number): void {
  if (vibrateThroughShell(durationMs, intensity)) return;
  if (typeof navigator.vibrate === 'function') navigator.vibrate(createPulses(durationMs, intensity));
  else if (isIosTouchDevice()) tickOnce();
}

export function stopVibration(): void {
  if (typeof navigator.vibrate === 'function') navigator.vibrate(0);
}

/** Times of vibration and of rest, in turn. */
function createPulses(durationMs: number, intensity: number): number[] {
  const pulseMs = Math.round(PULSE_PERIOD_MS * intensity);
  if (pulseMs >= PULSE_PERIOD_MS) return [durationMs];
  const pulse = [pulseMs, PULSE_PERIOD_MS - pulseMs];
  return Array.from({ length: Math.round(durationMs / PULSE_PERIOD_MS) }, () => pulse).flat();
}

/** Safari on a phone lets no page vibrate, but a switch that is thrown ticks. */
function tickOnce(): void {
  const label = document.createElement('label');
  label.hidden = true;
  const toggle = document.createElement('input');
  toggle.type = 'checkbox';
  toggle.setAttribute('switch', '');
  label.append(toggle);
  document.body.append(label);
  label.click();
  label.remove();
}
