import type { StatusUpdateEvent } from '../../runtime/protocol';
import type { BloodGroundCacheSnapshot } from '../entities/effects/blood-snapshot';
import {
  buildFallbackLevelCacheName,
  buildLevelCacheIdentifierFromRuntimeLevelIdentity,
  normalizeLevelCacheName,
} from '../hero/level-names';
import { resolveStatKey, type StatKey } from '../hero/status-fields';
import type { MapCell } from '../view-core';
import type { WorldView } from '../world-view';
import { isMonsterLikeBehavior } from './cell-behavior';
import { classifyTerrainSnapshot } from './floor-behavior';
import { countWalls, selectLevelByWalls } from './level-matching';
import { type PackedLevel, packLevel, unpackLevel } from './packed-level';
import type { TileUpdate } from './terrain-memory';
import { parseTileKey, type TileKey } from './tile-key';
import { parseTileStateSignature, type TileStateSignature } from './tile-state-signature';

/** As the hero last left it. */
interface LeftLevel {
  cells: PackedLevel;
  bloodGround: BloodGroundCacheSnapshot | null;
}

interface LevelTerrainCacheEntry extends LeftLevel {
  levelName: string;
}

/** What the game has told of the level on screen. */
interface LevelNames {
  /** Fits no other level. */
  identifier: string | null;
  descriptor: string | null;
  /** The status line is about this level, no longer about the last one. */
  isStatusCurrent: boolean;
}

/** The status fields that change with the level. */
const PLACE_FIELDS: ReadonlySet<StatKey | null> = new Set<StatKey>(['dungeon', 'dlevel', 'levelDescriptor']);
/** With so many walls in sight, a level can be told from others before it is known where the hero is. */
const ENOUGH_WALLS = 6;

type LevelParts = Pick<
  WorldView,
  'core' | 'playerStatus' | 'terrainMemory' | 'tileUpdateQueue' | 'darkCorridorWalls' | 'bloodGround'
>;

/** Keeps what was seen of the levels that the hero has left, and shows it again when he comes back. */
export class LevelMemory {
  private readonly levelTerrainCaches: LevelTerrainCacheEntry[] = [];
  /** The level on screen; null until it is known which one that is. */
  private activeLevel: LevelTerrainCacheEntry | null = null;
  private names = createLevelNames();
  /** The hero's cell when the last level was left. */
  private cellOnLastLevel: MapCell | null = null;

  constructor(private readonly view: LevelParts) {}

  /** Before the map is cleared. The game may also clear it only to draw the same level anew. */
  leaveLevel(): void {
    this.persistActiveLevelTerrainCache();
    this.activeLevel = null;
    this.names = createLevelNames();
    this.cellOnLastLevel = this.view.core.playerPos;
  }

  /** For every status update: most tell which level it is. They come after the level's first cells. */
  recognizeLevel(event: StatusUpdateEvent): void {
    const { names } = this;
    const key = resolveStatKey(event, this.view.core.resolveRuntimeVersion());
    if (event.levelIdentity) {
      names.identifier = buildLevelCacheIdentifierFromRuntimeLevelIdentity(event.levelIdentity);
    }
    if (key === 'levelDescriptor') {
      names.descriptor = normalizeLevelCacheName(String(event.value)) ?? names.descriptor;
    }
    if (PLACE_FIELDS.has(key)) names.isStatusCurrent = true;

    const levelName = this.getLevelName();
    if (levelName === null) return;
    if (this.activeLevel) this.activeLevel.levelName = levelName;
    else this.findLevel(levelName);
  }

  clearAllCachedBloodGroundSnapshots(): void {
    for (const level of this.levelTerrainCaches) level.bloodGround = null;
  }

  private getLevelName(): string | null {
    const { identifier, descriptor, isStatusCurrent } = this.names;
    const shownName = isStatusCurrent
      ? buildFallbackLevelCacheName(this.view.playerStatus.playerStats)
      : null;
    return identifier ?? descriptor ?? shownName;
  }

  private persistActiveLevelTerrainCache(): void {
    const { tileUpdateQueue } = this.view;
    const levelName = this.getLevelName();
    if (levelName === null) return;
    tileUpdateQueue.drainPendingTileUpdates();
    if (tileUpdateQueue.tileStateCache.size === 0) return;
    if (this.activeLevel) Object.assign(this.activeLevel, this.packLevel());
    else this.activateNewLevelTerrainCacheEntry(levelName);
  }

  private activateNewLevelTerrainCacheEntry(levelName: string): void {
    this.activeLevel = { levelName, ...this.packLevel() };
    this.levelTerrainCaches.push(this.activeLevel);
  }

  private packLevel(): LeftLevel {
    const { tileUpdateQueue, terrainMemory, darkCorridorWalls, bloodGround } = this.view;
    return {
      cells: packLevel(tileUpdateQueue.tileStateCache, terrainMemory, darkCorridorWalls.listWalls()),
      bloodGround: bloodGround.captureActiveBloodGroundCacheSnapshot(),
    };
  }

  private findLevel(levelName: string): void {
    const candidates = this.levelTerrainCaches.filter((level) => level.levelName === levelName);
    const isNameSure = this.names.identifier !== null || !/^dlvl:\s*-?\d+$/i.test(levelName);
    if (candidates.length === 0) this.activateNewLevelTerrainCacheEntry(levelName);
    else if (candidates.length === 1 && isNameSure) this.restoreLevelTerrainCacheEntry(candidates[0]);
    else this.findLevelByWalls(levelName, candidates);
  }

  private findLevelByWalls(levelName: string, candidates: readonly LevelTerrainCacheEntry[]): void {
    const shown = this.view.tileUpdateQueue.listShownTiles();
    const isHeroThere = this.view.core.playerPos !== this.cellOnLastLevel;
    if (!isHeroThere && countWalls(shown) < ENOUGH_WALLS) return;
    const level = selectLevelByWalls(
      shown,
      candidates.map((candidate) => [candidate, unpackLevel(candidate.cells).tileStateCache]),
    );
    if (level) this.restoreLevelTerrainCacheEntry(level);
    else this.activateNewLevelTerrainCacheEntry(levelName);
  }

  /** What the game has shown since the hero came stays; the rest is drawn behind it. */
  private restoreLevelTerrainCacheEntry(level: LevelTerrainCacheEntry): void {
    const { terrainMemory, tileUpdateQueue, darkCorridorWalls, bloodGround } = this.view;
    this.activeLevel = level;
    const shown = tileUpdateQueue.listShownTiles();
    const known = unpackLevel(level.cells);
    terrainMemory.restoreLevel(known);
    // What is drawn already may stand on ground that is only remembered.
    tileUpdateQueue.refreshTilesFromStateCache();
    for (const [key, signature] of known.tileStateCache) {
      const tile = shown.has(key) ? null : this.recallTile(key, signature);
      if (tile) tileUpdateQueue.enqueueTileUpdate(tile);
    }
    darkCorridorWalls.restoreWalls(known.inferredWalls);
    if (level.bloodGround) bloodGround.restoreBloodGroundCacheSnapshot(level.bloodGround);
  }

  /** Monsters have moved on and spells are over, and the game doesn't say so: only the ground is left of them. */
  private recallTile(key: TileKey, signature: TileStateSignature): TileUpdate | null {
    const cell = parseTileKey(key);
    const snapshot = parseTileStateSignature(signature);
    if (!cell || !snapshot) return null;
    const behavior = classifyTerrainSnapshot(snapshot);
    const isGone = isMonsterLikeBehavior(behavior) || behavior.effectKind !== null;
    const look = isGone ? this.view.terrainMemory.getPlayerTileUnderlaySnapshotFromCache(key) : snapshot;
    return look && { ...cell, ...look };
  }
}

function createLevelNames(): LevelNames {
  return { identifier: null, descriptor: null, isStatusCurrent: false };
}
