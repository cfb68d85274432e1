import { getGlyphCatalogEntry } from '../../glyphs/glyph-registry';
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
import { countWalls, selectLevelByWalls } from './level-matching';
import { type PackedLevel, packLevel, unpackLevel } from './packed-level';
import { parseTileKey, type TileKey } from './tile-key';
import {
  buildTileStateSignatureFromPayload,
  parseTileStateSignature,
  type TileStateSignature,
} from './tile-state-signature';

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
/** The hero's own, and those around it. */
const CELLS_INSIDE_MONSTER = 9;

type LevelParts = Pick<
  WorldView,
  | 'core'
  | 'playerStatus'
  | 'terrainMemory'
  | 'tileUpdateQueue'
  | 'roomDecorRefresh'
  | 'darkCorridorWalls'
  | 'bloodGround'
>;

/** Keeps what the game doesn't tell again of a level when the hero comes back to it, or when it draws one anew. */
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
      const identifier = buildLevelCacheIdentifierFromRuntimeLevelIdentity(event.levelIdentity);
      // A message on the way, such as that of a fall, may bring the next level's status before the map is cleared.
      const isAboutNextLevel = this.activeLevel && names.identifier && names.identifier !== identifier;
      if (isAboutNextLevel) return;
      names.identifier = identifier;
    }
    if (key === 'levelDescriptor') {
      names.descriptor = normalizeLevelCacheName(String(event.value)) ?? names.descriptor;
    }
    if (PLACE_FIELDS.has(key)) names.isStatusCurrent = true;

    const levelName = this.getLevelName();
    if (levelName === null) return;
    if (this.activeLevel) this.activeLevel.levelName = levelName;
    else if (this.showsLevel()) this.findLevel(levelName);
  }

  /** Not before its first cells, and not while the hero sees only the inside of a monster. */
  private showsLevel(): boolean {
    const shown = this.view.tileUpdateQueue.listShownTiles();
    if (shown.size > CELLS_INSIDE_MONSTER) return true;
    const kinds = [...shown.values()].map((signature) => {
      const glyph = parseTileStateSignature(signature)?.glyph;
      return glyph === undefined ? null : getGlyphCatalogEntry(glyph)?.kind;
    });
    return kinds.length > 0 && !kinds.includes('swallow');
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
    if (levelName === null || !this.showsLevel()) return;
    tileUpdateQueue.drainPendingTileUpdates();
    if (this.activeLevel) Object.assign(this.activeLevel, this.packLevel());
    else this.activateNewLevelTerrainCacheEntry(levelName);
  }

  private activateNewLevelTerrainCacheEntry(levelName: string): void {
    this.activeLevel = { levelName, ...this.packLevel() };
    this.levelTerrainCaches.push(this.activeLevel);
  }

  private packLevel(): LeftLevel {
    const { terrainMemory, darkCorridorWalls, bloodGround } = this.view;
    return {
      cells: packLevel(terrainMemory, darkCorridorWalls.listWalls()),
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
      candidates.map((candidate) => [candidate, listGrounds(candidate)]),
    );
    if (level) this.restoreLevelTerrainCacheEntry(level);
    else this.activateNewLevelTerrainCacheEntry(levelName);
  }

  /**
   * The game shows again what the hero remembers of a level, and only that is drawn. What it doesn't tell comes from
   * here: the ground beneath things, the rock beside corridors, and blood.
   */
  private restoreLevelTerrainCacheEntry(level: LevelTerrainCacheEntry): void {
    const { terrainMemory, tileUpdateQueue, roomDecorRefresh, darkCorridorWalls, bloodGround } = this.view;
    this.activeLevel = level;
    const known = unpackLevel(level.cells);
    terrainMemory.restoreLevel(known);
    // What is drawn already may stand on ground that is only remembered.
    roomDecorRefresh.recallRooms();
    tileUpdateQueue.refreshTilesFromStateCache();
    darkCorridorWalls.restoreWalls(known.inferredWalls);
    if (level.bloodGround) bloodGround.restoreBloodGroundCacheSnapshot(level.bloodGround);
  }
}

/** As the game would show them. */
function listGrounds({ cells }: LeftLevel): ReadonlyMap<TileKey, TileStateSignature> {
  const { lastKnownTerrain } = unpackLevel(cells);
  return new Map(
    [...lastKnownTerrain].flatMap(([key, terrain]) => {
      const cell = parseTileKey(key);
      return cell ? [[key, buildTileStateSignatureFromPayload({ ...cell, ...terrain })]] : [];
    }),
  );
}

function createLevelNames(): LevelNames {
  return { identifier: null, descriptor: null, isStatusCurrent: false };
}
