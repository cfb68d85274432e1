import { type GameBridge, gameBridgeGlobals } from '../worker/game/game-bridge';
import type { TypedMemory } from './typed-memory';

// Puts what the game publishes into the record that it shares with the host.

function getBridge(): GameBridge {
  gameBridgeGlobals.nethackGlobal ??= {};
  return gameBridgeGlobals.nethackGlobal;
}

/** The imports through which the game publishes its values. */
export function createPublishers(memory: TypedMemory) {
  const scopeOf = (address: number): Record<string, string | number> => {
    const bridge = getBridge();
    bridge.constants ??= {};
    const scope = memory.readText(address);
    bridge.constants[scope] ??= {};
    return bridge.constants[scope];
  };
  return {
    glue_inventory_changed(): void {
      getBridge().pendingInventoryUpdate = true;
    },
    glue_queue_notification(name: number, a: number, b: number, c: number, d: number): void {
      const bridge = getBridge();
      if (!Array.isArray(bridge.pendingShimNotifications)) bridge.pendingShimNotifications = [];
      bridge.pendingShimNotifications.push([memory.readText(name), a, b, c, d]);
    },
    set_const(scope: number, name: number, value: number): void {
      const constants = scopeOf(scope);
      const key = memory.readText(name);
      constants[key] = value;
      constants[value] = key;
    },
    set_const_str(scope: number, name: number, text: number): void {
      scopeOf(scope)[memory.readText(name)] = memory.readText(text);
    },
    set_const_ptr(name: number, address: number): void {
      const bridge = getBridge();
      bridge.pointers ??= {};
      bridge.pointers[memory.readText(name)] = address;
    },
    create_global(name: number, address: number, type: number): void {
      const bridge = getBridge();
      bridge.globals ??= {};
      defineGlobal(bridge, memory.readText(name), address, memory.readText(type));
    },
  };
}

/** A dotted name becomes nested records whose last member reads and writes the game's memory. */
function defineGlobal({ globals, helpers }: GameBridge, name: string, address: number, type: string): void {
  // If the accessors are replaced later, a member that is published already keeps the old ones.
  const { getPointerValue, setPointerValue } = helpers ?? {};
  if (!globals || !getPointerValue || !setPointerValue) {
    throw new TypeError(`${name} is published before the helpers exist`);
  }
  const steps = name.split('.');
  const member = steps.pop() ?? name;
  let record = globals;
  for (const step of steps) {
    record[step] ??= {};
    record = record[step] as Record<string, unknown>;
  }
  Object.defineProperty(record, member, {
    enumerable: true,
    configurable: true,
    get: () => getPointerValue(name, address, type),
    set: (value: unknown) => setPointerValue(name, address, type, value),
  });
}
