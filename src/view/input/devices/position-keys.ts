import type { RuntimeVersion } from '../../../config/runtime-version';
import type { PositionInputOrigin } from '../../../runtime/protocol';
import { mapNumpadDigitToDirectionKey } from '../commands/movement-keys';
import { REST_KEYS } from './key-names';

/** What decides the meaning of a key while the game waits for a place on the map. */
export interface PositionKeyContext {
  origin: PositionInputOrigin | null;
  /** The direction that the key stands for as the player sees the map. */
  direction: string | null;
  numberPadMode: boolean;
  runtimeVersion: RuntimeVersion;
}

/** With these the travel cursor hops to the next monster, door, altar and the like. */
const TRAVEL_HOP_KEYS = 'mMoOdDxXaAzZ@?$#!"*,;:<>[]{}()+=_-|\\^~';

/** The game's input for a key press; null when the key has no meaning for the cursor. */
export function resolvePositionKey(event: KeyboardEvent, context: PositionKeyContext): string | null {
  return (
    resolveTravelPositionShortcutKey(event, context, true) ??
    context.direction ??
    resolvePositionInputConfirmKey(event, context) ??
    resolveTravelPositionShortcutKey(event, context)
  );
}

/** Every character means something to the travel cursor; the strict form takes only those that hop. */
function resolveTravelPositionShortcutKey(
  event: KeyboardEvent,
  { origin }: PositionKeyContext,
  isStrict = false,
): string | null {
  if (origin !== 'travel' || event.altKey || event.ctrlKey || event.metaKey) return null;
  if (event.key.length !== 1 || event.key === ' ') return null;
  return isStrict && !TRAVEL_HOP_KEYS.includes(event.key) ? null : event.key;
}

/** The input that picks the cursor's cell. */
function resolvePositionInputConfirmKey(
  { key, code }: KeyboardEvent,
  { origin, numberPadMode, runtimeVersion }: PositionKeyContext,
): string | null {
  if (key === 'Enter') return 'Enter';
  if (REST_KEYS.includes(key) || code === 'NumpadDecimal') return '.';
  if (key === ',' && runtimeVersion === 'slashem' && origin === 'legacy_cursor_prompt') return ',';
  if (key === 's' || key === 'S') return 's';
  return code === 'Numpad5' ? mapNumpadDigitToDirectionKey('5', numberPadMode) : null;
}
