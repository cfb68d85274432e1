import type { RuntimeVersion } from '../../src/config/runtime-version';
import { getMenuSelectionInput } from '../../src/view/input/prompts/question-pages';
import type { Random } from '../trial-parts/random';
import type { Page } from './page';
import type { SharedGame } from './shared-game';

// What the pack holds, and the game's options that change how it asks.

/** Light things that don't hurt who carries them. */
const THINGS = `
  12 uncursed daggers, 7 blessed arrows, 9 cursed darts, 15 uncursed +1 shuriken, uncursed athame,
  blessed bullwhip, uncursed sling, 5 cursed flint stones, luckstone, uncursed fedora, blessed leather gloves,
  uncursed low boots, cursed dunce cap, uncursed robe, uncursed Hawaiian shirt, uncursed elven cloak,
  uncursed small shield, blessed elven boots, blessed ring of adornment, uncursed ring of hunger,
  cursed ring of conflict, ring of levitation, uncursed amulet of life saving, cursed amulet of strangulation,
  uncursed amulet of change, 3 uncursed potions of water, 2 blessed potions of oil, uncursed potion of booze,
  potion of acid, 4 cursed potions of fruit juice, 2 uncursed potions of healing, uncursed potion of sickness,
  3 uncursed scrolls of light, 2 blessed scrolls of identify, cursed scroll of fire, scroll of food detection,
  uncursed scroll of teleportation, blessed scroll of enchant armor, 2 scrolls of blank paper,
  uncursed spellbook of light, blessed spellbook of sleep, cursed spellbook of dig, uncursed wand of nothing,
  wand of digging, blessed wand of striking, wand of light, wand of create monster, uncursed sack,
  blessed bag of tricks, uncursed oilskin sack, uncursed bag of holding, uncursed blindfold, uncursed towel,
  tin opener, skeleton key, uncursed oil lamp, 4 wax candles, can of grease, magic marker, stethoscope,
  tin whistle, horn of plenty, 2 newt corpses, lichen corpse, 5 uncursed apples, 3 tins of spinach,
  uncursed cream pie, 2 eggs, 2 fortune cookies, sprig of wolfsbane, 4 worthless pieces of blue glass,
  3 uncursed rubies, amethyst, touchstone, uncursed crystal ball, uncursed mirror, uncursed lock pick,
  uncursed tooled horn`
  .trim()
  .split(/,\s+/);

/** How the hero puts on what he wears, or readies. */
const DRESSING: readonly (readonly [RegExp, string])[] = [
  [/\b(?:fedora|cap|gloves|boots|robe|shirt|cloak|shield|hat|shoes)\b/, 'W'],
  [/\b(?:ring|amulet|blindfold|towel)\b/, 'P'],
  [/\b(?:daggers|athame|staff|bullwhip)\b/, 'w'],
  [/\b(?:arrows|darts|shuriken)\b/, 'Q'],
];

/** Control+W */
const WISH = '\x17';
const PACK_SIZE = 52;

/** The pack is full, so that these fall to the hero's feet. Without a name some would join those that he has. */
const lay = (...things: readonly string[]): string[] => things.map((thing) => `${thing} named F`);

/** What he stands on, and what lies there. */
const GROUNDS: readonly (readonly string[])[] = [
  [],
  lay('newt corpse', '2 apples', 'potion of water', '4 daggers'),
  lay('large box', 'chest', 'sack'),
  lay('chest'),
  ['fountain', ...lay('kobold corpse')],
  ['altar', ...lay('newt corpse')],
  ['squeaky board'],
  lay(...THINGS),
];

type Setting = readonly [option: string, values: readonly string[]];

/** The game's menu of values has lines that begin with these. */
const SETTINGS: Readonly<Partial<Record<RuntimeVersion, readonly Setting[]>>> = {
  '3.6.7': [
    ['number_pad', ['0', '1', '2', '3', '4', '-1']],
    ['menustyle', ['traditional', 'combination', 'partial', 'full']],
    ['force_invmenu', ['on', 'off']],
    ['sortpack', ['on', 'off']],
    ['fixinv', ['on', 'off']],
  ],
  slashem: [
    ['number_pad', ['0', '1', '2']],
    ['menustyle', ['traditional', 'combination', 'partial', 'full']],
    ['sortpack', ['on', 'off']],
    ['fixinv', ['on', 'off']],
  ],
};

export type Settings = Readonly<Record<string, string>>;

export function chooseSettings(version: RuntimeVersion, random: Random): Settings {
  const settings = SETTINGS[version] ?? [];
  return Object.fromEntries(settings.map(([option, values]) => [option, values[random(values.length)]]));
}

/** As the player does it, in the game's own menu. */
export async function changeSettings(page: Page, settings: Settings): Promise<void> {
  const { question, sender } = page.view;
  const choose = async (text: string) => {
    const line = question.activeQuestionMenuItems.find((each) => each.text.trim().startsWith(text));
    if (!line) throw new Error(`The game has no option ${text}.`);
    await page.act(() => question.chooseQuestionChoice(getMenuSelectionInput(line)));
  };
  for (const [option, value] of Object.entries(settings)) {
    await page.act(() => sender.sendInput('O'));
    const { text = '' } =
      question.activeQuestionMenuItems.find((each) => each.text.trim().startsWith(option)) ?? {};
    const isSwitch = value === 'on' || value === 'off';
    if (!isSwitch || text.includes('true') !== (value === 'on')) await choose(option);
    await page.act(() => question.confirmPickupChoices());
    if (!isSwitch) await choose(value);
  }
}

export function wish(game: SharedGame, text: string): Promise<unknown> {
  return game.play({ command: WISH, answers: [{ means: 'text', text }] });
}

/** Wishes until every letter is taken. */
export async function fillPack(game: SharedGame, random: Random): Promise<void> {
  const things = [...THINGS];
  // A weak hero may have to do without the last of them.
  for (let size = 0; size < PACK_SIZE && things.length > 0; size = (await game.listPack()).size) {
    await wish(game, things.splice(random(things.length), 1)[0]);
  }
}

/** Lays things at the hero's feet, puts some of his own on, and may drop others. */
export async function spreadThings(game: SharedGame, random: Random): Promise<void> {
  for (const thing of GROUNDS[random(GROUNDS.length)]) await wish(game, thing);
  const isChosen = () => random(3) === 0;
  for (const [letter, text] of await game.listPack()) {
    const command = DRESSING.find(([kind]) => kind.test(text))?.[1];
    if (command && isChosen()) await game.play({ command, thing: { letter, text, action: '' }, answers: [] });
  }
  // Whoever has no free letter picks nothing up.
  if (random(2) === 0) return;
  for (const [letter, text] of await game.listPack()) {
    if (isChosen()) await game.play({ command: 'd', thing: { letter, text, action: '' }, answers: [] });
  }
}
