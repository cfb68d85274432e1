import type { GameValueType } from '../game/game-module';
import { truncatedOrNull } from '../game/runtime-numbers';
import type { LocalNetHackSession } from '../local-nethack-session';
import type { InputToken } from './runtime-input-broker';

/** Where the game wants a click's column, row and button written. */
export interface PoskeyTargetPointers {
  xPtr: unknown;
  yPtr: unknown;
  modPtr: unknown;
}

/** Writes a click into the game's memory; false when that can't be done. */
export function applyMouseTokenToPoskeyRequest(
  session: LocalNetHackSession,
  token: InputToken,
  context: PoskeyTargetPointers | null,
): boolean {
  const x = truncatedOrNull(token.mouseX);
  const y = truncatedOrNull(token.mouseY);
  const mod = truncatedOrNull(token.mouseMod);
  if (x === null || y === null || mod === null || !context) return false;

  const xTarget = resolvePoskeyTargetPointer(session, context.xPtr, 'x');
  const yTarget = resolvePoskeyTargetPointer(session, context.yPtr, 'y');
  const modTarget = resolvePoskeyTargetPointer(session, context.modPtr, 'mod');
  const setValue = session.nethackModule?.setValue;
  if (xTarget === null || yTarget === null || modTarget === null || !setValue) return false;

  const width = getPoskeyCoordStoreType(session);
  setValue(xTarget, x, width);
  setValue(yTarget, y, width);
  setValue(modTarget, mod, 'i32');
  console.log('Delivered mouse input to nh_poskey:', { x, y, mod, xTarget, yTarget, modTarget, width });
  return true;
}

export function resolvePoskeyTargetPointer(
  session: LocalNetHackSession,
  pointer: unknown,
  label: string,
): number | null {
  const address = session.memory.normalizeWasmPointer(pointer, { minBytes: 4 });
  if (address === null) {
    console.log(`Skipping nh_poskey ${label} pointer resolve (ptr=${String(pointer)}): invalid pointer`);
    return null;
  }
  const mode = session.memory.getRuntimePointerContract().callbackModes.shim_nh_poskey;
  if (mode && !mode.pointerArgsAreDirect) {
    const message = 'shim_nh_poskey pointer mode is not configured as direct pointers.';
    session.memory.notePointerContractViolation('nh_poskey-mode', message);
    return null;
  }
  return address;
}

export function getPoskeyCoordStoreType(session: LocalNetHackSession): GameValueType {
  const { callbackModes } = session.memory.getRuntimePointerContract();
  return callbackModes.shim_nh_poskey?.coordArgType ?? (session.runtimeVersion === '5.0' ? 'i16' : 'i32');
}
