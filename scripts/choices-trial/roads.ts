import { appStore } from '../../src/app/app-state';
import {
  confirmDropCount,
  openDropCountDialog,
  runInventoryContextAction,
} from '../../src/app/dialogs/inventory/inventory-menus';
import { buildInventoryContextActions } from '../../src/app/dialogs/inventory/item-actions';
import { RUNTIME_INPUT_TOKENS, type RuntimeMapTile } from '../../src/runtime/protocol';
import { parseStackCount } from '../../src/runtime/question';
import type { MapCell } from '../../src/view/view-core';
import { actOnCell, goToCell } from './cell-roads';
import type { Page } from './page';
import type { Player } from './player';
import type { SharedGame } from './shared-game';
import { type Plan, withAlt } from './terminal';

// The roads by which a player comes to a choice. Each begins a command on the page, and says which one it means.

export interface Traveller {
  page: Page;
  player: Player;
  game: SharedGame;
  /** What the hero knows of the level. */
  cells: readonly RuntimeMapTile[];
  /** Where nobody is to be led. */
  dangers: readonly MapCell[];
}

/** With the answers that were given on the way. */
type Beginning = Omit<Plan, 'answers'> & Partial<Pick<Plan, 'answers'>>;
/** Null where there is nothing to compare. */
export type Road = (traveller: Traveller) => Promise<Beginning | null>;

/** What somebody at a terminal types for each action on a thing. */
const ACTION_KEYS: Readonly<Record<string, string>> = {
  apply: 'a',
  invoke: withAlt('i'),
  tip: withAlt('T'),
  loot: 'a',
  drop: 'd',
  eat: 'e',
  quaff: 'q',
  read: 'r',
  rub: withAlt('r'),
  throw: 't',
  wield: 'w',
  unwield: 'w',
  quiver: 'Q',
  wear: 'W',
  'take-off': 'T',
  'put-on': 'P',
  remove: 'R',
  zap: 'z',
  untrap: withAlt('u'),
  offer: withAlt('o'),
  name: withAlt('n'),
  call: withAlt('n'),
  adjust: withAlt('a'),
  engrave: 'E',
  dip: withAlt('d'),
  info: '/',
};

function listThings({ page }: Traveller) {
  return page.view.inventory.currentInventory.filter(({ isCategory }) => !isCategory);
}

/** Chooses something in the inventory, and then what is offered there. What few things offer comes as often as the rest. */
const actOnThing: Road = async (traveller) => {
  const { page, player, game } = traveller;
  const { currentInventory } = page.view.inventory;
  const offers = listThings(traveller).flatMap(({ accelerator: letter, text }) =>
    buildInventoryContextActions(letter, text, currentInventory, game.version).map((action) => ({
      letter,
      text,
      action,
    })),
  );
  const id = player.pick([...new Set(offers.map(({ action }) => action.id))]);
  const { letter, text, action } = player.pick(offers.filter((offer) => offer.action.id === id));
  appStore.setState({ inventoryContextMenu: { accelerator: letter, itemText: text, pressX: 0 } });
  await page.act(() => runInventoryContextAction(action));
  const thing = { letter: id === 'unwield' ? '-' : letter, text, action: id };
  return { command: ACTION_KEYS[id], thing };
};

const dropSome: Road = async (traveller) => {
  const { page, player } = traveller;
  const stacks = listThings(traveller).filter(({ text }) => parseStackCount(text) !== null);
  if (stacks.length === 0) return null;
  const { accelerator: letter, text } = player.pick(stacks);
  openDropCountDialog({ accelerator: letter, itemText: text, pressX: 0 });
  const count = player.pickAmount(parseStackCount(text) ?? 1);
  await page.act(() => confirmDropCount(count));
  return { command: 'd', thing: { letter, text, action: 'drop', count } };
};

const TYPED_KEYS = [...'deqrtwWTPRQEaDA'];
const ALT_KEYS = [...'adiloTrnu'];

async function typeAnyCommand(page: Page, player: Player): Promise<string> {
  const key = player.pick([...TYPED_KEYS, ...ALT_KEYS.map(withAlt)]);
  const isPlain = key < '\x80';
  const input = isPlain
    ? key
    : RUNTIME_INPUT_TOKENS.metaInputPrefix + String.fromCharCode(key.charCodeAt(0) & 0x7f);
  await page.act(() => page.view.sender.sendInput(input));
  return key;
}

/** Is asked for everything. */
const typeCommand: Road = async ({ page, player }) => ({ command: await typeAnyCommand(page, player) });

const pickUp: Road = async ({ page }) => {
  await page.act(() => page.view.runQuickAction('pickup'));
  return { command: ',' };
};

const useTable: Road = async ({ page, player, game: { version } }) => {
  const commands = [
    ['cast', 'Z'],
    [version === 'slashem' ? 'spells' : 'seespells', '+'],
    ['enhance', withAlt('e')],
    ...(version === 'slashem' ? [['technique', withAlt('t')]] : []),
  ];
  const [name, command] = player.pick(commands);
  await page.act(() => page.view.runExtendedCommand(name));
  return { command };
};

/** Control+A does the last command once more. */
const repeatCommand: Road = async ({ page, player }) => {
  const command = await typeAnyCommand(page, player);
  const answers = await player.answerAll();
  await page.act(() => page.view.sender.sendInput(`${RUNTIME_INPUT_TOKENS.ctrlInputPrefix}a`));
  return { command: `${command}\x01`, answers };
};

export const ROADS = {
  actOnThing,
  dropSome,
  typeCommand,
  pickUp,
  useTable,
  actOnCell,
  goToCell,
  repeatCommand,
} satisfies Record<string, Road>;

export type RoadName = keyof typeof ROADS;
