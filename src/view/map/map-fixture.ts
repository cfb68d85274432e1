/*
 * Runs the real terrain memory, update queue, tile renderer and cell requests against a hand-made
 * view whose drawing calls just take notes in maps. A test creates the map, shows cells through
 * the queue, which is flushed at once, and then reads sprites, opacities, requests or tile
 * records. Glyphs come from the active catalog, so `create` has to finish before the helpers for
 * symbols, monsters and items are used.
 */
import type { ClientOptions } from '../../config/client-options';
import type { RuntimeVersion } from '../../config/runtime-version';
import {
  getGlyphCatalogEntry,
  getGlyphForCmapIndex,
  getGlyphKindRange,
  setActiveGlyphCatalog,
} from '../../glyphs/glyph-registry';
import { DEFAULT_TERMINAL_OPTION_STATES } from '../../glyphs/terminal-options';
import type { RuntimeEventOf } from '../../runtime/protocol';
import type { LoadedTileset } from '../../tilesets/loaded-tileset';
import type { UiAdapter } from '../interface/game-ui-state';
import { type PlayMode, ViewCore } from '../view-core';
import type { WorldView } from '../world-view';
import type { BillboardLook } from './billboard-look';
import { CellRequests } from './cell-requests';
import { takeItemUnderPlayer } from './player-cell-redraw';
import { TerrainMemory, type TileUpdate } from './terrain-memory';
import { getTileKey, type TileKey } from './tile-key';
import type { TileMeshRecord } from './tile-mesh-record';
import { TileRenderer } from './tile-renderer';
import { TileUpdateQueue } from './tile-update-queue';

/** Map symbols that all builds have at the same place. */
export const SYMBOL = {
  stone: 0,
  wall: 1,
  doorway: 12,
  openDoor: 13,
  closedDoor: 15,
  ironBars: 17,
  floor: 19,
  darkFloor: 20,
  stairsUp: 23,
};

/**
 * The map of a view without a GPU: it notes which sprites stand where and how far each cell has faded in. What is
 * drawn can be read from the records of the cells.
 */
export class FixtureMap {
  readonly core: ViewCore;
  readonly sprites = new Map<string, BillboardLook>();
  /**
   * A key is here from the first drawing of its cell until the cell is removed, so its presence
   * also tells whether something is drawn there.
   */
  readonly opacities = new Map<TileKey, number>();
  /** Answers to these cells the drawing with an error. */
  readonly brokenCells = new Set<TileKey>();
  /** What the game was asked for. */
  readonly requests: [x: number, y: number][] = [];
  readonly tileset = createTileset();
  /**
   * The map symbol last shown on each cell, which is passed on as the floor when a monster or an
   * item is shown there later.
   */
  private readonly floors = new Map<TileKey, number>();
  readonly terminalDisplay = { terminalRenderOptionStates: DEFAULT_TERMINAL_OPTION_STATES };

  readonly terrainMemory: TerrainMemory;
  readonly tileUpdateQueue: TileUpdateQueue;
  readonly tileRenderer: TileRenderer;
  readonly cellRequests: CellRequests;

  /**
   * Private, so that a fixture is made through `create`, which waits for the glyph catalog first.
   */
  private constructor(runtimeVersion: RuntimeVersion, playMode: PlayMode, options: Partial<ClientOptions>) {
    this.core = new ViewCore({
      uiAdapter: {} as UiAdapter,
      characterCreationConfig: { mode: 'create', playMode, runtimeVersion },
      clientOptions: { fpsMode: playMode === 'fps', ...options },
    });
    const { sprites, opacities, brokenCells, requests } = this;
    // Shared by floor, ground and block drawing. A broken cell throws before anything is noted, so
    // it gets no opacity from the failed attempt.
    const drawCell = (key: TileKey) => {
      if (brokenCells.has(key)) throw new Error('no drawing context');
      // Drawing a cell again keeps the opacity that its fade has reached; a new cell starts fully
      // visible.
      if (!opacities.has(key)) opacities.set(key, 1);
    };
    // Holds just the members that the four real classes need here. The cast to `WorldView` below
    // hides gaps from the type checker, so a newly used member has to be added by hand.
    const parts = {
      core: this.core,
      effectTilePulse: { setEffect: () => {} },
      mist: { setCell: () => {} },
      floorOcclusion: {
        drawFloor: drawCell,
        drawGround: ({ tileX, tileY }: TileMeshRecord) => drawCell(getTileKey(tileX, tileY)),
        forgetGround: () => {},
        refreshFloorBlockAmbientOcclusionNear: () => {},
        refreshBanksNear: () => {},
      },
      minimap: { showCell: () => {} },
      darkCorridorWalls: { isShownAt: () => false },
      terminalDisplay: this.terminalDisplay,
      connection: { session: { requestTileUpdate: (x: number, y: number) => requests.push([x, y]) } },
      tilesetLoader: { loadedTileset: this.tileset },
      cellMeshes: {
        drawFloor: drawCell,
        drawBlock: drawCell,
        // `Map.set` returns the map itself, so the comparison turns a successful change into true.
        // For a cell that isn't drawn the result is false and nothing is stored.
        setRevealOpacity: (key: TileKey, opacity: number) =>
          opacities.has(key) && opacities.set(key, opacity) === opacities,
        removeCell: (key: TileKey) => opacities.delete(key),
      },
      entityBillboards: {
        monsterBillboards: sprites,
        ensureMonsterBillboard: (key: string, _x: number, _y: number, look: BillboardLook) =>
          sprites.set(key, look),
        removeMonsterBillboard: (key: string) => sprites.delete(key),
      },
    };
    // The same object under another type, not a copy. What is assigned to `parts` later is
    // therefore seen through `view`.
    const view = parts as unknown as WorldView;
    this.terrainMemory = new TerrainMemory(view);
    this.tileUpdateQueue = new TileUpdateQueue(view);
    this.tileRenderer = new TileRenderer(view);
    this.cellRequests = new CellRequests(view);
    const { terrainMemory, tileUpdateQueue, tileRenderer, cellRequests } = this;
    // The four objects need the view to be created and find each other through it afterwards. They
    // can't reach one another in their constructors, but can as soon as this line has run.
    Object.assign(parts, { terrainMemory, tileUpdateQueue, tileRenderer, cellRequests });
  }

  static async create(
    options: Partial<ClientOptions> = {},
    { version = '3.6.7', playMode = 'normal' }: { version?: RuntimeVersion; playMode?: PlayMode } = {},
  ): Promise<FixtureMap> {
    await setActiveGlyphCatalog(version);
    return new FixtureMap(version, playMode, options);
  }

  /** Shows and draws a cell at once, and tells what lies beneath it, as the game does. */
  show(x: number, y: number, tile: Omit<TileUpdate, 'x' | 'y'>): void {
    const key = getTileKey(x, y);
    // Monsters and items are of other kinds and leave the noted floor as it is.
    if (getGlyphCatalogEntry(tile.glyph)?.kind === 'cmap') this.floors.set(key, tile.glyph);
    const floorUnderlayGlyph = this.floors.get(key) ?? null;
    // `tile` is spread last, so a floor that the caller gives explicitly replaces the noted one.
    // Without either, the floor is null.
    this.tileUpdateQueue.enqueueTileUpdate({ x, y, floorUnderlayGlyph, ...tile });
    this.tileUpdateQueue.flushPendingTileUpdates(true);
  }

  showSymbol(x: number, y: number, index: number): void {
    this.show(x, y, symbol(index));
  }

  /** As the game tells it: the new cell first, then what the cells look like, then what lies under the hero. */
  placePlayer(x: number, y: number, thing: Omit<TileUpdate, 'x' | 'y'> | null = null): void {
    // Set before the cell is shown, as `show` flushes the queue at once and the code it runs
    // should already find the hero at the new place.
    this.core.hasSeenPlayerPosition = true;
    this.core.playerPos = { x, y };
    this.show(x, y, { ...monster(327), char: '@', monsterId: 0 });
    this.reportItemUnderPlayer(thing);
  }

  reportItemUnderPlayer(item: Omit<TileUpdate, 'x' | 'y'> | null): void {
    const { x, y } = this.core.playerPos;
    // Null stands for nothing under the hero and is told as an event of its own, not left out.
    if (!item) {
      takeItemUnderPlayer(this, { type: 'under_player_item_glyph_cleared', x, y });
      return;
    }
    // The event names the item by its glyph alone; the other looks are required fields and stay
    // null.
    const looks = { char: null, color: null, tileIndex: null, symidx: null };
    const event: RuntimeEventOf<'under_player_item_glyph'> = {
      type: 'under_player_item_glyph',
      x,
      y,
      ...looks,
      glyph: item.glyph,
    };
    // The fixture itself takes the place of the view here, so its public fields must keep the
    // names that this function reads.
    takeItemUnderPlayer(this, event);
  }

  /**
   * Gives undefined for a cell that the renderer has no record of.
   */
  recordAt(x: number, y: number): TileMeshRecord | undefined {
    return this.tileRenderer.tileMap.get(getTileKey(x, y));
  }
}

function createTileset(): LoadedTileset {
  // There is no image behind it: the size of a tile is the one thing that can be read from this
  // atlas.
  const atlas = { tileSize: 32 } as LoadedTileset['atlas'];
  const backgroundRemoval = {
    tilesetBackgroundRemovalMode: 'none',
    tilesetSolidChromaKeyColorHex: '#000000',
  } as const;
  return {
    path: '',
    assetUrl: '',
    atlas,
    source: atlas,
    layoutVersion: '3.6.7',
    backgroundTile: null,
    backgroundRemoval,
  };
}

/**
 * An index that the active catalog lacks gives glyph -1 instead of an error.
 */
export function symbol(index: number): Omit<TileUpdate, 'x' | 'y'> {
  return { glyph: getGlyphForCmapIndex(index) ?? -1 };
}

/**
 * `index` counts from the start of the catalog's range for monsters, so the same index can mean
 * different glyph numbers in different catalogs.
 */
export function monster(index = 0): Omit<TileUpdate, 'x' | 'y'> {
  return { glyph: (getGlyphKindRange('mon')?.start ?? 0) + index };
}

export function item(index = 1): Omit<TileUpdate, 'x' | 'y'> {
  return { glyph: (getGlyphKindRange('obj')?.start ?? 0) + index };
}
