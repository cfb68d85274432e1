/*
 * Delivers a click by writing its column, row and button to the three addresses that the game
 * passed with its request. All addresses are resolved before the first write, so a failure leaves
 * the game's memory untouched and the caller can cancel the request instead.
 */
import type { GameHost } from '../game/game-host';
import type { GameMemory } from '../game/game-memory';
import type { GameValueType } from '../game/game-module';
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
  { host, memory }: GameParts,
  { mouseX = 0, mouseY = 0, mouseMod = 0 }: InputToken,
  context: PoskeyTargetPointers | null,
): boolean {
  const xTarget = resolvePoskeyTargetPointer(memory, context?.xPtr);
  const yTarget = resolvePoskeyTargetPointer(memory, context?.yPtr);
  const modTarget = resolvePoskeyTargetPointer(memory, context?.modPtr);
  const { nethackModule: module } = host;
  if (!module || xTarget === null || yTarget === null || modTarget === null) return false;

  // The width of the coordinates depends on the build: 5.0 has 16-bit ones, where a 32-bit write
  // would also overwrite the two bytes behind. The button is written with 32 bits in either case.
  const width = getPoskeyCoordStoreType(memory);
  module.setValue(xTarget, mouseX, width);
  module.setValue(yTarget, mouseY, width);
  module.setValue(modTarget, mouseMod, 'i32');
  console.log('Delivered mouse input to nh_poskey:', { mouseX, mouseY, mouseMod });
  return true;
}

function resolvePoskeyTargetPointer(memory: GameMemory, pointer: unknown): number | null {
  return memory.normalizeWasmPointer(pointer, { minBytes: 4 });
}

function getPoskeyCoordStoreType(memory: GameMemory): GameValueType {
  return memory.getRuntimePointerContract().callbackModes.shim_nh_poskey.coordArgType;
}
