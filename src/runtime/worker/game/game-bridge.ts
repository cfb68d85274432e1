// The global record that the game's glue and the session share. The glue fills it when the game starts.

/** Reads the value of a type code at an address of the game's memory. */
export type GetPointerValue = ((name: string, address: number, type: string) => unknown) & {
  __vrlVoidCompatPatched?: boolean;
};
export type SetPointerValue = (name: string, address: number, type: string, value?: unknown) => void;

/** A drawn glyph; which fields are there depends on the build. */
export interface MapGlyphDescription {
  glyph?: number;
  /** A character code, or on 5.0 the character. */
  ch?: number | string;
  color?: number;
  special?: number;
  tileIdx?: number;
  tileidx?: number;
  ttychar?: number;
  glyphflags?: number;
  symidx?: number;
  x?: number;
  y?: number;
  mgflags?: number;
}

export interface GameHelpers {
  getPointerValue?: GetPointerValue;
  setPointerValue?: SetPointerValue;
  mapglyphHelper?: (glyph: number, x: number, y: number, flags?: number) => MapGlyphDescription;
  mapGlyphInfoHelper?: (glyph: number, x: number, y: number, flags?: number) => MapGlyphDescription;
  tileIndexForGlyph?: (glyph: number) => number;
  glyphAtHelper?: (x: number, y: number) => number;
  floorGlyphAtHelper?: (x: number, y: number) => number;
  displayInventory?: () => unknown;
}

export interface GameBridge {
  /** Constants by scope. Numeric ones can be looked up by name and by number. */
  constants?: Record<string, Record<string, string | number>>;
  /** Addresses by name. */
  pointers?: Record<string, number>;
  /** Live members that read and write the game's memory; dotted names are nested records. */
  globals?: Record<string, unknown>;
  helpers?: GameHelpers;
  pointerAbiTag?: unknown;
  pointerAbi?: unknown;
  pendingInventoryUpdate?: boolean;
  pendingShimNotifications?: unknown[][];
  /** Name of the callback in flight. */
  shimFunctionRunning?: string | null;
}

interface GameBridgeGlobals {
  nethackGlobal?: GameBridge;
  nethackCallback?: (name: string, ...args: unknown[]) => Promise<unknown>;
}

export const gameBridgeGlobals = globalThis as typeof globalThis & GameBridgeGlobals;

export function getGameBridge(): GameBridge | undefined {
  const bridge = gameBridgeGlobals.nethackGlobal;
  return bridge && typeof bridge === 'object' ? bridge : undefined;
}
