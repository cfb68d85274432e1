import { readNumberPadFromRuntimeGlobals } from '../../config/number-pad-mode';
import type { RuntimeGlobalsSnapshot } from '../../runtime/protocol';
import { extractNumberPadModeEnabledFromOptionTokens } from './startup-input-options';

// What the view reads from the game's own variables.

/** The tile of every object, by object number, -1 where there is none; null without a usable table. */
export function extractRuntimeObjectTileIndexByObjectId(table: unknown): number[] | null {
  if (!Array.isArray(table) || table.length === 0) return null;
  return table.map((tile: unknown) =>
    typeof tile === 'number' && Number.isFinite(tile) && tile >= 0 ? Math.trunc(tile) : -1,
  );
}

/** The game's setting, else the option that it was started with, else null. */
export function extractRuntimeNumberPadModeEnabled(snapshot: RuntimeGlobalsSnapshot | null): boolean | null {
  const setting = readNumberPadFromRuntimeGlobals(snapshot);
  if (setting !== null) return setting;
  const options = snapshot?.configuredNethackOptions;
  return typeof options === 'string' ? extractNumberPadModeEnabledFromOptionTokens(options.split(',')) : null;
}
