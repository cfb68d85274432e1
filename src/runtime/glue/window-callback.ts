import { RESUME_FAILURE_LINE } from '../normal-exit';
import { type GameBridge, gameBridgeGlobals } from '../worker/game/game-bridge';
import type { Suspension } from './suspension';
import type { TypedMemory } from './typed-memory';

type PageFunction = (name: string, ...args: unknown[]) => unknown;

interface CallbackTools {
  memory: TypedMemory;
  suspension: Suspension;
}

const SLOT_BYTES = 4;

function findPageFunction(name: string): PageFunction | undefined {
  const found = (globalThis as Record<string, unknown>)[name];
  return typeof found === 'function' ? (found as PageFunction) : undefined;
}

/** Makes the import through which the game shows things and asks for answers; the game waits inside it. */
export function createWindowCallback(tools: CallbackTools) {
  const { memory, suspension } = tools;

  return function local_callback(
    callbackName: number,
    shimName: number,
    result: number,
    formatText: number,
    args: number,
  ): void {
    // When the answer is ready, the game repeats the call, which then only has to return.
    if (suspension.finishWaiting()) return;
    const callPage = findPageFunction(memory.readText(callbackName));
    const { nethackGlobal: bridge = {} } = gameBridgeGlobals;
    if (callPage) deliverPending(bridge, callPage);
    else bridge.pendingInventoryUpdate = false;

    const name = memory.readText(shimName);
    const [resultType = 'v', ...argumentTypes] = memory.readText(formatText);
    const { getPointerValue, setPointerValue } = bridge.helpers ?? {};
    if (!callPage || !getPointerValue || !setPointerValue)
      throw new TypeError(`${name} can't reach the page`);
    if (bridge.shimFunctionRunning) {
      console.error(`'${name}' is called while '${bridge.shimFunctionRunning}' still waits for its answer`);
    }
    bridge.shimFunctionRunning = name;

    const values = argumentTypes.map((type, index) => {
      const slot = memory.read(args + index * SLOT_BYTES, '*');
      return type === 'p' ? slot : getPointerValue(name, slot, type);
    });
    const answer = callPage(name, ...values);
    suspension.beginWaiting();

    // Failures other than those of the game's own run go to the worker's listener for unhandled rejections.
    void Promise.resolve(answer).then((value) => {
      setPointerValue(name, result, resultType, value);
      bridge.shimFunctionRunning = null;
      resumeGame(suspension);
    });
  };
}

function resumeGame(suspension: Suspension): void {
  try {
    suspension.resume();
  } catch (failure) {
    console.error(RESUME_FAILURE_LINE, failure);
  }
}

/** Reports what the game has noted since its last callback. The game doesn't wait for answers to these. */
function deliverPending(bridge: GameBridge, callPage: PageFunction): void {
  if (bridge.pendingInventoryUpdate) {
    bridge.pendingInventoryUpdate = false;
    callPage('shim_update_inventory');
  }
  const notifications = bridge.pendingShimNotifications;
  if (!Array.isArray(notifications) || notifications.length === 0) return;
  bridge.pendingShimNotifications = [];
  for (const [name, ...values] of notifications) callPage(String(name), ...values);
}
