import type { GlyphCellClassification } from '../../../glyphs/cell-classifier';
import { getLocaleStrings } from '../../../i18n/locale';
import type { TileContextAction } from '../../interface/game-ui-state';

/** What is on a cell, as far as that decides what can be done there. */
export interface TileFacts {
  isOwnCell: boolean;
  /** Something stands there, be it a monster, an item or a fountain. */
  isMonster: boolean;
  isLoot: boolean;
  isWall: boolean;
  materialKind: GlyphCellClassification['materialKind'];
}

export type TileContextHint =
  | 'monster'
  | 'loot'
  | 'door'
  | 'stairs_up'
  | 'stairs_down'
  | 'wall'
  | 'water'
  | 'trap'
  | 'feature'
  | 'floor'
  | 'unknown';

// --- what is there

export function getFpsCrosshairHintFromTile({
  isMonster,
  isLoot,
  isWall,
  materialKind,
}: TileFacts): TileContextHint {
  if (isMonster) return 'monster';
  if (isLoot) return 'loot';
  switch (materialKind) {
    case 'door':
    case 'stairs_up':
    case 'stairs_down':
    case 'water':
    case 'trap':
    case 'feature':
      return materialKind;
    case 'fountain':
      return 'water';
    default:
      return isWall ? 'wall' : 'floor';
  }
}

const HINT_NAMES: Readonly<Partial<Record<TileContextHint, string>>> = {
  stairs_up: 'staircase up',
  stairs_down: 'staircase down',
  unknown: 'tile',
};

/** The title of a menu until the game has told more. */
export function getContextTitleFromHintWithColon(hint: TileContextHint): string {
  return `: ${HINT_NAMES[hint] ?? hint}`;
}

/** What the game's answer corrects of what the map shows. */
const HINTED_FACTS: Readonly<Partial<Record<TileContextHint, Partial<TileFacts>>>> = {
  monster: { isMonster: true, isLoot: false },
  loot: { isLoot: true },
  door: { materialKind: 'door', isMonster: false, isLoot: false },
  stairs_up: { materialKind: 'stairs_up', isWall: false },
  stairs_down: { materialKind: 'stairs_down', isWall: false },
  water: { materialKind: 'water', isWall: false },
  trap: { materialKind: 'trap', isWall: false },
  feature: { materialKind: 'feature', isWall: false },
  wall: { isWall: true },
  floor: { isWall: false },
};

// --- what can be done there

const { app, characterSheet } = getLocaleStrings();
const { tileContextMenu: tileTexts, mobileActions: barTexts } = app.dialogs;

const ACTIONS = {
  pickup: ['quick', barTexts.pickUp],
  eat: ['quick', app.inventoryContextActions.eat],
  tip: ['extended', app.inventoryContextActions.tip],
  force: ['extended', tileTexts.force],
  apply: ['extended', app.inventoryContextActions.apply],
  ascend: ['quick', tileTexts.ascend],
  descend: ['quick', tileTexts.descend],
  kick: ['extended', app.mobileActions.kick],
  throw: ['extended', app.inventoryContextActions.throw],
  fire: ['extended', tileTexts.fire],
  search: ['quick', barTexts.search],
  loot: ['quick', app.mobileActions.loot],
  open: ['quick', app.mobileActions.open],
  close: ['quick', tileTexts.close],
  quaff: ['quick', app.mobileActions.quaff],
  cast: ['extended', app.mobileActions.cast],
  technique: ['extended', characterSheet.commands.technique.label],
  info: ['contextual', app.inventoryContextActions.info],
} as const satisfies Record<string, [kind: TileContextAction['kind'], label: string]>;

type ActionId = keyof typeof ACTIONS;

// What the game says of a cell
const CONTAINER = /\b(chest|box|coffer|container|sack|bag)\b/i;
const FOOD = /\b(corpse|food|ration|tin|egg|tripe|carcass)\b/i;

const DONE_ON_CELL: readonly ActionId[] = [
  'pickup',
  'eat',
  'tip',
  'force',
  'apply',
  'ascend',
  'descend',
  'loot',
  'quaff',
];
const DONE_BESIDE_CELL: readonly ActionId[] = ['kick', 'search', 'open', 'close'];

/** `text` is what the game has said of the cell; empty until then. */
export function getFpsCrosshairActionsForTile(
  shownFacts: TileFacts,
  hint: TileContextHint | null,
  text: string,
  isSlashEm: boolean,
): TileContextAction[] {
  const facts = { ...shownFacts, ...(hint && HINTED_FACTS[hint]) };
  const { isOwnCell, materialKind } = facts;
  facts.isMonster &&= !isOwnCell;
  const ids: ActionId[] = [];
  if (/\bcorpse\b/i.test(text)) ids.push('pickup', 'eat');
  if (CONTAINER.test(text)) ids.push(...(isSlashEm ? [] : ['tip' as const]), 'force', 'apply');
  if (materialKind === 'stairs_up') ids.push('ascend');
  if (materialKind === 'stairs_down') ids.push('descend');
  if (!isOwnCell) ids.push('kick', 'throw', 'fire');
  ids.push(...listActionsOfKind(facts, text));
  if (isOwnCell || facts.isMonster) ids.push('cast', ...(isSlashEm ? ['technique' as const] : []));
  ids.push('info');
  return [...new Set(ids)].map((id) => {
    const [kind, label] = ACTIONS[id];
    return { id, label, kind, value: id, reach: findReach(id, facts) };
  });
}

function findReach(id: ActionId, { isMonster }: TileFacts): number | undefined {
  if (DONE_ON_CELL.includes(id)) return 0;
  // Nobody looks for what he sees: then it only means to wait.
  const isWaiting = id === 'search' && isMonster;
  return DONE_BESIDE_CELL.includes(id) && !isWaiting ? 1 : undefined;
}

function listActionsOfKind(
  { isOwnCell, isMonster, isLoot, isWall, materialKind }: TileFacts,
  text: string,
): ActionId[] {
  if (isMonster) return ['search'];
  if (isLoot) return isOwnCell ? ['pickup', 'loot', 'eat'] : [];
  switch (materialKind) {
    case 'door':
      return ['open', 'close', 'kick', 'search'];
    case 'stairs_up':
    case 'stairs_down':
      return isOwnCell ? ['search', 'pickup'] : ['search'];
    case 'water':
    case 'fountain':
      return ['quaff', 'search', 'pickup'];
    case 'trap':
    case 'feature':
      return ['search', 'pickup'];
  }
  if (isWall || !isOwnCell) return ['search'];
  return ['search', 'pickup', 'loot', ...(FOOD.test(text) ? ['eat' as const] : [])];
}

/** In first person, where a click on the map does something else. In the dark one sees no place to go to, but runs. */
export function listApproachActions(isAttack: boolean): TileContextAction[] {
  const { attack, goHere, run } = tileTexts;
  const approach = { id: 'approach', kind: 'contextual', value: 'approach' } as const;
  if (isAttack) return [{ ...approach, label: attack }];
  return [
    { ...approach, label: goHere },
    { id: 'run', label: run, kind: 'contextual', value: 'run' },
  ];
}

/** What a click at the hero's own feet does: the first of these that the cell offers. */
export function findOwnCellAction(actions: readonly TileContextAction[], text: string): string | null {
  const wanted = ['ascend', 'descend', ...(CONTAINER.test(text) ? ['loot'] : []), 'pickup'];
  return wanted.find((id) => actions.some((action) => action.id === id)) ?? null;
}
