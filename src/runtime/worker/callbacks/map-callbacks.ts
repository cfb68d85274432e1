import type { GameHost } from '../game/game-host';
import type { GameMemory } from '../game/game-memory';
import type { PrintGlyphMode } from '../game/pointer-contracts';
import { countOrNull, truncatedOrNull } from '../game/runtime-numbers';
import { isMapWindow } from '../game/window-ids';
import type { PositionInput } from '../input/position-input';
import { describeGlyphAt } from '../map/glyph-description';
import { getNoGlyphValue } from '../map/glyph-kinds';
import { type MapCells, normalizeRuntimeTrackedEntityId } from '../map/map-cells';
import type { CallbackReports } from '../state/callback-reports';

/** With what the hero's foes are defeated, as the game numbers it. */
const DEFEATED_BY = ['thing', 'spell', 'pet'] as const;

interface MapCallbackParts {
  host: GameHost;
  memory: Pick<GameMemory, 'decodeGlyphInfoPointer' | 'getRuntimePointerContract'>;
  callbacks: CallbackReports;
  mapCells: Pick<MapCells, 'storePrintedMapCell' | 'tileAt'>;
  position: PositionInput;
}

/** The callbacks with which the game draws its map, moves the hero and the cursor on it, and lets monsters fight. */
export class MapCallbacks {
  constructor(private readonly parts: MapCallbackParts) {}

  printGlyph(args: readonly unknown[]): number {
    const { mapCells, memory } = this.parts;
    const [window, x, y, shown] = args;
    if (!isMapWindow(window)) return 0;
    const mode = memory.getRuntimePointerContract().callbackModes.shim_print_glyph;
    const cell = this.readPrintedGlyph(mode, shown);
    if (!cell) {
      console.log('[pointer decode failed]', { x, y, pointer: shown });
      return 0;
    }
    mapCells.storePrintedMapCell({
      ...cell,
      window: Number(window),
      x: Number(x),
      y: Number(y),
      ...(mode.floorGlyphArgIndex !== null && { floorGlyph: readFloorGlyph(args[mode.floorGlyphArgIndex]) }),
      monsterId: normalizeRuntimeTrackedEntityId(args[mode.trackedEntityArgIndex]),
      attackingTargetId: normalizeRuntimeTrackedEntityId(args[mode.attackingTargetArgIndex]),
    });
    return 0;
  }

  private readPrintedGlyph(mode: PrintGlyphMode, shown: unknown) {
    if (mode.glyphArgMode === 'glyph_value') {
      return { glyph: Number(shown), char: null, color: null, tileIndex: null };
    }
    const info = this.parts.memory.decodeGlyphInfoPointer(shown);
    if (!info) return null;
    const { glyph, ttychar, color, tileIndex } = info;
    return { glyph, char: ttychar === null ? null : String.fromCharCode(ttychar & 255), color, tileIndex };
  }

  /** The callback `shim_cliparound`: the hero has moved. */
  clipAround(x: number, y: number): number {
    const { callbacks, host } = this.parts;
    callbacks.movePlayer(x, y);
    host.emit({ type: 'player_position', x, y });
    return 0;
  }

  moveCursor(window: number, x: number, y: number): number {
    const { host, position } = this.parts;
    position.moveCursor(x, y);
    if (!position.positionInputActive && isMapWindow(window)) {
      host.emit({ type: 'map_cursor', x, y, window, source: 'curs' });
    }
    return 0;
  }

  /** What lies under the hero, whom the game draws on top: a thing or a trap, if anything. */
  reportUnderfoot(glyph: number, x: number, y: number): number {
    const { host } = this.parts;
    if (glyph === getNoGlyphValue()) {
      host.emit({ type: 'under_player_item_glyph_cleared', x, y });
      return 0;
    }
    const appearance = describeGlyphAt(host.runtimeVersion, glyph, x, y);
    host.emit({ type: 'under_player_item_glyph', x, y, glyph, ...appearance });
    return 0;
  }

  /** `rider`: the hero on a steed, whom the game doesn't draw; no glyph when he is on his own feet. */
  reportPosture(rider: number, isInWater: boolean, x: number, y: number): number {
    const { host } = this.parts;
    const isOnFoot = rider === getNoGlyphValue();
    host.emit({
      type: 'hero_posture',
      rider: isOnFoot ? null : { glyph: rider, ...describeGlyphAt(host.runtimeVersion, rider, x, y) },
      isInWater,
    });
    return 0;
  }

  /** By the hero. The cells show it only after this. */
  reportPush([fromX, fromY, toX, toY]: readonly unknown[]): number {
    const way = { fromX: Number(fromX), fromY: Number(fromY), toX: Number(toX), toY: Number(toY) };
    this.parts.host.emit({ type: 'confirmed_boulder_push', ...way });
    return 0;
  }

  reportTrap(kind: number): number {
    this.parts.host.emit({ type: 'trap_sprung', kind });
    return 0;
  }

  reportAttack([attacker, target, x, y]: readonly unknown[]): number {
    this.parts.host.emit({
      type: 'monster_attack',
      attackerId: normalizeRuntimeMonsterId(attacker),
      targetId: normalizeRuntimeTrackedEntityId(target),
      targetX: truncatedOrNull(x),
      targetY: truncatedOrNull(y),
    });
    return 0;
  }

  reportDefeat(means: number, name: string): number {
    this.parts.host.emit({ type: 'foe_defeated', by: DEFEATED_BY[means], name });
    return 0;
  }

  reportKill([monster, killer, x, y]: readonly unknown[]): number {
    this.parts.host.emit({
      type: 'monster_killed',
      monsterId: normalizeRuntimeMonsterId(monster),
      killerId: normalizeRuntimeTrackedEntityId(killer),
      x: truncatedOrNull(x),
      y: truncatedOrNull(y),
    });
    return 0;
  }
}

/** Null where the game tells none. */
function readFloorGlyph(value: unknown): number | null {
  const glyph = countOrNull(value);
  return glyph === getNoGlyphValue() ? null : glyph;
}

/** The id of a monster; null for 0, which is the hero. */
function normalizeRuntimeMonsterId(value: unknown): number | null {
  return normalizeRuntimeTrackedEntityId(value) || null;
}
