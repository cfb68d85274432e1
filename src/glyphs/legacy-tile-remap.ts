/** The atlas of the "5.0" build: tile i lies in column i mod 40 and row i / 40. */
export const TILE_LAYOUT_50_COLUMNS = 40;
export const TILE_LAYOUT_50_ROWS = 58;
export const TILE_LAYOUT_50_TILE_COUNT = TILE_LAYOUT_50_COLUMNS * TILE_LAYOUT_50_ROWS;

/** In the 3.6 layout a monster's statue stands this many tiles behind the monster. */
const LEGACY_STATUE_TILE_OFFSET = 1082;

/**
 * Things that the 3.6 layout has no tile for. The code is the nearest substitute's tile, made negative, so that an
 * atlas with a better picture can be asked first.
 */
const LegacySpecialTile = {
  DisplacerBeast: -38,
  GoldBabyDragon: -143,
  GoldDragon: -153,
  GeneticEngineer: -212,
  GenericStrange: -394,
  GenericWeapon: -411,
  GenericArmor: -509,
  GenericRing: -546,
  GenericAmulet: -575,
  GenericTool: -592,
  GenericFood: -664,
  GenericPotion: -668,
  GenericScroll: -694,
  GenericSpellbook: -737,
  GenericWand: -780,
  GenericCoin: -807,
  GenericGem: -808,
  GenericLargeRock: -844,
  GenericIronBall: -846,
  GenericIronChain: -847,
  GenericVenom: -849,
  SilverMace: -450,
  CrystalHelmet: -471,
  GoldDragonScaleMail: -485,
  GoldDragonScales: -495,
  PerforatedAmulet: -578,
  CubicalAmulet: -574,
  CheckeredSpellbook: -741,
  EngravingInRoom: -869,
  EngravingInCorridor: -872,
  BranchStaircaseUp: -873,
  BranchStaircaseDown: -874,
  BranchLadderUp: -875,
  BranchLadderDown: -876,
  Altar: -877,
  WallOfLava: -884,
  TrappedDoor: -866,
  DisplacerBeastStatue: -38 - LEGACY_STATUE_TILE_OFFSET,
  GoldBabyDragonStatue: -143 - LEGACY_STATUE_TILE_OFFSET,
  GoldDragonStatue: -153 - LEGACY_STATUE_TILE_OFFSET,
  GeneticEngineerStatue: -212 - LEGACY_STATUE_TILE_OFFSET,
} as const;

const BLANK_TILE = 1476;
const BLANK_TILE_COUNT = 16;

/** The tiles from `start` up to but without `end`. */
function rangeList(start: number, end: number): number[] {
  return Array.from({ length: end - start }, (_, i) => start + i);
}

/** The same, with each tile twice: the "5.0" layout has two pictures of every monster. */
function repeatEachTwice(start: number, end: number): number[] {
  return rangeList(start, end).flatMap((tile) => [tile, tile]);
}

function monsterTiles(): number[] {
  const special = LegacySpecialTile;
  return [
    ...repeatEachTwice(0, 41),
    special.DisplacerBeast,
    special.DisplacerBeast,
    ...repeatEachTwice(41, 135),
    special.GoldBabyDragon,
    special.GoldBabyDragon,
    ...repeatEachTwice(135, 145),
    special.GoldDragon,
    special.GoldDragon,
    ...repeatEachTwice(145, 213),
    special.GeneticEngineer,
    special.GeneticEngineer,
    ...repeatEachTwice(213, 293),
    295,
    293,
    294,
    294,
    ...repeatEachTwice(296, 337),
    // Here and below, the 3.6 layout too has separate tiles for a man and a woman.
    337,
    338,
    ...repeatEachTwice(339, 342),
    342,
    343,
    ...repeatEachTwice(344, 393),
    393,
  ];
}

/** A statue's entry follows its monster's, substitutes included. */
function toStatueTile(entry: number): number {
  return entry < 0 ? entry - LEGACY_STATUE_TILE_OFFSET : entry + LEGACY_STATUE_TILE_OFFSET;
}

function objectTiles(): number[] {
  const special = LegacySpecialTile;
  return [
    394,
    special.GenericStrange,
    special.GenericWeapon,
    special.GenericArmor,
    special.GenericRing,
    special.GenericAmulet,
    special.GenericTool,
    special.GenericFood,
    special.GenericPotion,
    special.GenericScroll,
    special.GenericSpellbook,
    special.GenericWand,
    special.GenericCoin,
    special.GenericGem,
    special.GenericLargeRock,
    special.GenericIronBall,
    special.GenericIronChain,
    special.GenericVenom,
    ...rangeList(395, 451),
    special.SilverMace,
    ...rangeList(451, 472),
    special.CrystalHelmet,
    ...rangeList(472, 477),
    special.GoldDragonScaleMail,
    ...rangeList(477, 487),
    special.GoldDragonScales,
    ...rangeList(487, 526),
    525,
    525,
    ...rangeList(526, 583),
    special.PerforatedAmulet,
    special.CubicalAmulet,
    ...rangeList(583, 777),
    special.CheckeredSpellbook,
    ...rangeList(777, 785),
    special.GenericWand,
    ...rangeList(785, 850),
  ];
}

function mapTiles(): number[] {
  const special = LegacySpecialTile;
  return [
    ...rangeList(850, 871),
    special.EngravingInRoom,
    871,
    872,
    special.EngravingInCorridor,
    ...rangeList(873, 877),
    special.BranchStaircaseUp,
    special.BranchStaircaseDown,
    special.BranchLadderUp,
    special.BranchLadderDown,
    special.Altar,
    special.Altar,
    special.Altar,
    special.Altar,
    ...rangeList(877, 885),
    special.WallOfLava,
    ...rangeList(885, 915),
    special.TrappedDoor,
    special.GenericStrange,
    ...rangeList(1000, 1032),
    ...rangeList(919, 1000),
    ...rangeList(1032, 1038),
    850,
    850,
    ...rangeList(1038, 1082),
  ];
}

/** For every "5.0" tile the 3.6 tile that shows the same thing, or a `LegacySpecialTile` code. */
export function buildLegacyTileRemap(): number[] {
  const monsters = monsterTiles();
  return [
    ...monsters,
    ...objectTiles(),
    ...mapTiles(),
    ...monsters.map(toStatueTile),
    ...Array.from({ length: BLANK_TILE_COUNT }, () => BLANK_TILE),
  ];
}

const LEGACY_TILE_REMAP = buildLegacyTileRemap();

/** The first "5.0" tile that shows a 3.6 tile, as itself or as a substitute. */
const LEGACY_TILE_REVERSE_REMAP = new Map<number, number>();
for (const [index, entry] of LEGACY_TILE_REMAP.entries()) {
  const tile = Math.abs(entry);
  if (!LEGACY_TILE_REVERSE_REMAP.has(tile)) LEGACY_TILE_REVERSE_REMAP.set(tile, index);
}

/** Whether an atlas follows the 3.6 layout while the game counts its tiles in the "5.0" one. */
export function needsLegacyTileRemap(
  runtimeVersion: string,
  atlasTileCount: number,
  tileLayoutVersion = 'unknown',
): boolean {
  if (runtimeVersion !== '5.0' || ['5.0', 'slashem', '3.4.3'].includes(tileLayoutVersion)) return false;
  return atlasTileCount > 0 && atlasTileCount < TILE_LAYOUT_50_TILE_COUNT;
}

/** The 3.6 tile of a "5.0" tile, or the negative code of a thing that the 3.6 layout lacks. */
export function remapLegacyTileIndexSigned(tileIndex: number): number {
  const index = Math.trunc(tileIndex);
  return LEGACY_TILE_REMAP[index] ?? index;
}

/** The 3.6 tile of a "5.0" tile; the nearest one for a thing that the 3.6 layout lacks. */
export function remapLegacyTileIndex(tileIndex: number): number {
  const index = Math.trunc(tileIndex);
  const entry = LEGACY_TILE_REMAP[index];
  return entry === undefined ? index : Math.abs(entry);
}

/** The "5.0" tile of a 3.6 tile. */
export function unmapLegacyTileIndex(tileIndex: number): number {
  const index = Math.trunc(tileIndex);
  return LEGACY_TILE_REVERSE_REMAP.get(index) ?? index;
}
