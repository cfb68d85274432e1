import { readNumberPadFromRuntimeGlobals } from '../../../config/number-pad-mode';
import type { RuntimeGlobalsSnapshot, RuntimeLevelIdentity, StatusUpdateEvent } from '../../protocol';
import { getGameBridge } from '../game/game-bridge';
import { readGlobalValue } from '../game/game-globals';
import type { GameHost } from '../game/game-host';
import { buildObjectTileIndexByObjectIdSnapshot, copyGameBridge } from '../game/globals-snapshot';
import { readRuntimeLevelIdentity } from '../game/level-identity';
import { normalizeRuntimeInteger } from '../game/runtime-numbers';
import type { PositionInput } from '../input/position-input';
import type { StartupSettings } from '../state/startup-settings';
import { getStatusFieldName, isStatusCycleMarker } from './status-fields';

type StatusValue = Pick<StatusUpdateEvent, 'value' | 'valueType'>;

interface StatusParts {
  host: GameHost;
  startup: Pick<StartupSettings, 'lastConfiguredNethackOptions'>;
  position: Pick<PositionInput, 'setNumberPadMode'>;
}

/** The game's status lines, field by field, and what else its published globals tell. */
export class GameStatus {
  /** By field: what the game has reported since the last marker. */
  readonly statusPending = new Map<number, StatusUpdateEvent>();
  /** By field: the newest of the whole session. */
  readonly latestStatusUpdates = new Map<number, StatusUpdateEvent>();
  /** For the tombstone. */
  lastKnownGold: number | null = null;
  didLogMissingLevelIdentityGlobals = false;
  /** What the page knows of the options that the player has set in the game. */
  private reportedOptions = '';

  constructor(private readonly parts: StatusParts) {}

  getStatusFieldName(field: unknown): string {
    return getStatusFieldName(this.parts.host.runtimeVersion, field);
  }

  handleStatusUpdate(args: readonly unknown[]): number {
    const [field, address, chg, percent, color, colormask] = args;
    const fieldName = this.getStatusFieldName(field);
    if (isStatusCycleMarker(fieldName)) {
      this.flushPendingStatusUpdates(fieldName);
      return 0;
    }
    const ptrToArg = Number(address);
    const { value, valueType } = this.decodeStatusValue(fieldName, ptrToArg);
    this.recordLastKnownGold(fieldName, value);
    const levelIdentity = this.resolveRuntimeLevelIdentity();
    const key = Number(field);
    const update: StatusUpdateEvent = {
      type: 'status_update',
      field: key,
      fieldName,
      value,
      valueType,
      ptrToArg,
      chg,
      percent,
      color,
      colormask,
      levelIdentity,
    };
    this.statusPending.set(key, update);
    this.latestStatusUpdates.set(key, update);
    console.log(`Queued status update ${fieldName} (${key}) => ${value}`);
    return 0;
  }

  /** Only the condition mask is a number in memory; the game formats all others itself. */
  decodeStatusValue(fieldName: string, address: number): StatusValue {
    const { nethackModule: module } = this.parts.host;
    return fieldName === 'BL_CONDITION'
      ? { value: module?.getValue(address, 'i32') ?? 0, valueType: 'i' }
      : { value: module?.UTF8ToString(address) ?? '', valueType: 's' };
  }

  flushPendingStatusUpdates(reason = 'flush'): void {
    if (this.statusPending.size === 0) return;
    const updates = [...this.statusPending.values()].sort((a, b) => a.field - b.field);
    this.statusPending.clear();
    console.log(`Flushing ${updates.length} pending status updates (reason=${reason})`);
    for (const [index, update] of updates.entries()) {
      this.parts.host.emit({ ...update, moreFollow: index < updates.length - 1 });
    }
  }

  /** The integer that a field's newest value begins with. */
  readLatestStatusInteger(fieldName: string): number | null {
    const update = [...this.latestStatusUpdates.values()].findLast((entry) => entry.fieldName === fieldName);
    const digits = /^[+-]?\d+/.exec(String(update?.value ?? '').trim());
    return digits ? Number.parseInt(digits[0], 10) : null;
  }

  recordLastKnownGold(fieldName: string, value: unknown): void {
    if (fieldName !== 'BL_GOLD') return;
    this.lastKnownGold = normalizeRuntimeInteger(value) ?? this.lastKnownGold;
  }

  resolveRuntimeLevelIdentity(): RuntimeLevelIdentity | null {
    const identity = readRuntimeLevelIdentity();
    if (!identity) this.logMissingRuntimeLevelIdentityGlobals();
    return identity;
  }

  /** The level on the map; null while the hero sees nothing of it from inside a monster. */
  resolveShownLevel(): RuntimeLevelIdentity | null {
    return readGlobalValue('is_level_shown') === 0 ? null : this.resolveRuntimeLevelIdentity();
  }

  buildRuntimeGlobalsSnapshot(): RuntimeGlobalsSnapshot {
    const startOptions = this.parts.startup.lastConfiguredNethackOptions;
    const snapshot = {
      capturedAtMs: Date.now(),
      configuredNethackOptions: [startOptions, ...readChangedOptions()].join(','),
      runtimeVersion: this.parts.host.runtimeVersion,
    };
    if (!getGameBridge()) return { ...snapshot, nethackGlobal: null };
    const objectTileIndexByObjectId = buildObjectTileIndexByObjectIdSnapshot();
    return { ...snapshot, objectTileIndexByObjectId, nethackGlobal: copyGameBridge() };
  }

  requestRuntimeGlobalsSnapshot(): void {
    const snapshot = this.buildRuntimeGlobalsSnapshot();
    const numberPad = readNumberPadFromRuntimeGlobals(snapshot);
    if (typeof numberPad === 'boolean') this.parts.position.setNumberPadMode(numberPad);
    this.parts.host.emit({ type: 'runtime_globals_snapshot', snapshot });
  }

  /** Some of them decide how the page shows the map. */
  reportChangedOptions(): void {
    const options = readChangedOptions().join();
    if (options === this.reportedOptions) return;
    this.reportedOptions = options;
    this.requestRuntimeGlobalsSnapshot();
  }

  emitStartupObjectTileMap(): void {
    const objectTileIndexByObjectId = buildObjectTileIndexByObjectIdSnapshot();
    if (objectTileIndexByObjectId)
      this.parts.host.emit({ type: 'runtime_object_tile_map', objectTileIndexByObjectId });
  }

  private logMissingRuntimeLevelIdentityGlobals(): void {
    if (this.didLogMissingLevelIdentityGlobals) return;
    this.didLogMissingLevelIdentityGlobals = true;
    console.warn(
      '[LEVEL_IDENTITY_DEBUG] Runtime globals missing exported level identity fields (expected u.uz/dungeons/dungeon_topology).',
    );
  }
}

/**
 * Those that are no longer as the start options have them. Only our own ports tell them. What is switched off comes first:
 * who takes other symbols in SLASH'EM switches off the old ones.
 */
function readChangedOptions(): string[] {
  const lines = readGlobalValue('changed_options');
  return typeof lines === 'string' ? lines.split('\n').filter(Boolean).sort() : [];
}
