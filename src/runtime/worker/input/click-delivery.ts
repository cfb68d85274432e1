import type { GameHost } from '../game/game-host';
import type { GameMemory } from '../game/game-memory';
import type { GameValueType } from '../game/game-module';
import { truncatedOrNull } from '../game/runtime-numbers';
import type { InputToken } from './runtime-input-broker';

/** Where the game wants a click's column, row and button written. */
export interface PoskeyTargetPointers {
  xPtr: unknown;
  yPtr: unknown;
  modPtr: unknown;
}

interface GameParts {
  host: GameHost;
  memory: GameMemory;
}

/** Writes a click into the game's memory; false when that can't be done. */
export function applyMouseTokenToPoskeyRequest(
  game: GameParts,
  token: InputToken,
  context: PoskeyTargetPointers | null,
): boolean {
  const x = truncatedOrNull(token.mouseX);
  const y = truncatedOrNull(token.mouseY);
  const mod = truncatedOrNull(token.mouseMod);
  if (x === null || y === null || mod === null || !context) return false;

  const xTarget = resolvePoskeyTargetPointer(game, context.xPtr, 'x');
  const yTarget = resolvePoskeyTargetPointer(game, context.yPtr, 'y');
  const modTarget = resolvePoskeyTargetPointer(game, context.modPtr, 'mod');
  const setValue = game.host.nethackModule?.setValue;
  if (xTarget === null || yTarget === null || modTarget === null || !setValue) return false;

  const width = getPoskeyCoordStoreType(game);
  setValue(xTarget, x, width);
  setValue(yTarget, y, width);
  setValue(modTarget, mod, 'i32');
  console.log('Delivered mouse input to nh_poskey:', { x, y, mod, xTarget, yTarget, modTarget, width });
  return true;
}

function resolvePoskeyTargetPointer(game: GameParts, pointer: unknown, label: string): number | null {
  const address = game.memory.normalizeWasmPointer(pointer, { minBytes: 4 });
  if (address === null) {
    console.log(`Skipping nh_poskey ${label} pointer resolve (ptr=${String(pointer)}): invalid pointer`);
    return null;
  }
  const mode = game.memory.getRuntimePointerContract().callbackModes.shim_nh_poskey;
  if (mode && !mode.pointerArgsAreDirect) {
    const message = 'shim_nh_poskey pointer mode is not configured as direct pointers.';
    game.memory.notePointerContractViolation('nh_poskey-mode', message);
    return null;
  }
  return address;
}

function getPoskeyCoordStoreType(game: GameParts): GameValueType {
  const { callbackModes } = game.memory.getRuntimePointerContract();
  return callbackModes.shim_nh_poskey?.coordArgType ?? (game.host.runtimeVersion === '5.0' ? 'i16' : 'i32');
}
