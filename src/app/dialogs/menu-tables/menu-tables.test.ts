/*
 * Checks the parsers of the spell, skill and technique menus, and the bands into which they sort
 * chances and states. The tests for whole menus build their items with makeMenu, where the prefix
 * of a line decides whether it can be chosen. Much of what is checked follows from one rule: a
 * menu becomes a table if its question fits and no choosable line is left over that the parser
 * doesn't understand.
 */
import { expect, test } from 'vitest';
import type { QuestionMenuItem } from '../../../view/interface/game-ui-state';
import { castFailureBand, classifySpellRetention, parseCastMenu, parseCastMenuLine } from './cast-menu';
import { parseEnhanceMenu } from './enhance-menu';
import { parseTechniqueMenu, parseTechniqueMenuLine, techniqueStatusBand } from './technique-menu';

/** A line that begins with a letter and a bracket can be chosen by it. */
function makeMenu(lines: readonly string[]): QuestionMenuItem[] {
  return lines.map((line, menuIndex) => {
    const [, accelerator = '', text] = /^(?:(\w)\) )?(.*)$/.exec(line) ?? [];
    // An empty accelerator spreads nothing, so selectionInput is absent and not merely empty. The
    // number in it counts all lines from 0, headers too.
    return { text, accelerator, menuIndex, ...(accelerator && { selectionInput: `#${menuIndex}` }) };
  });
}

// Columns may be parted by single blanks, by padding or by tabs. The star after a level is
// dropped, a negative chance is kept, and the 7 in "protection from 7 evils" isn't taken for the
// level.
test.each([
  ['force bolt 1 attack 0% 100%', 'force bolt', 1, 'attack', 0, '100%'],
  ['   force bolt            3*  attack         12%', 'force bolt', 3, 'attack', 12, null],
  ['magic missile\t2\tattack\t-5%\t76%-100%', 'magic missile', 2, 'attack', -5, '76%-100%'],
  ['protection from 7 evils\t 1 \tclerical\t 56%', 'protection from 7 evils', 1, 'clerical', 56, null],
])('the spell "%s"', (text, name, level, category, failPercent, retention) => {
  expect(parseCastMenuLine(text)).toEqual({ name, level, category, failPercent, retention });
});

// A range is judged by its lower end: "76%-100%" is stable and "44% - 90%" is fading. The limit
// between the two bands lies between 44 and 45.
test.each([
  ['', 'Unknown', 'unknown'],
  ['(gone)', 'Gone', 'gone'],
  ['100%', '100%', 'full'],
  ['100%-100%', '100%', 'full'],
  ['76%-100%', '76% - 100%', 'stable'],
  ['45%', '45%', 'stable'],
  ['44%', '44%', 'fading'],
  ['44% - 90%', '44% - 90%', 'fading'],
  ['hazy', 'hazy', 'unknown'],
])('a spell remembered "%s"', (text, label, band) => {
  expect(classifySpellRetention(text)).toEqual({ label, band });
});

test('the chance to fail is good, middling or bad', () => {
  // The values lie on both sides of each limit: 15 is still low, 40 still medium.
  expect([15, 16, 40, 41].map(castFailureBand)).toEqual(['low', 'medium', 'medium', 'high']);
});

/**
 * The last spell has no letter, so it is listed but can't be chosen.
 */
const SPELLS = [
  'Name\tLevel\tCategory\tFail\tRetention',
  'a) force bolt\t1\tattack\t-5%\t100%',
  'b) sleep\t1\tenchantment\t20%',
  'dig\t5\tmatter\t90%\t(gone)',
];
const CAST = 'Choose which spell to cast';

test('the chances are summed up over the spells that can be cast', () => {
  // The added spell can be chosen but fails at 100%, so it isn't among the two available ones. A
  // chance of -5% counts as 0, which gives an average of (0 + 20) / 2 = 10 and a best success of
  // 100.
  const menu = parseCastMenu(CAST, makeMenu([...SPELLS, 'c) dig\t5\tmatter\t100%\t80%']));
  expect(menu).toMatchObject({
    availableCount: 2,
    bestSuccessPercent: 100,
    averageFailPercent: 10,
    categoryCount: 3,
    hasRetentionData: true,
  });
  expect(menu?.entries[1]).toMatchObject({ category: 'Enchantment', retention: { band: 'unknown' } });
  // Without letters nothing can be chosen, and the average is taken over all three spells: (0 + 20
  // + 90) / 3, rounded to 37.
  const readOnly = parseCastMenu(CAST, makeMenu(SPELLS.map((line) => line.replace(/^\w\) /, ''))));
  expect(readOnly).toMatchObject({ availableCount: 0, averageFailPercent: 37 });
});

test('no table hides a choice', () => {
  const [header, ...spells] = SPELLS;
  const isTable = (question: string, ...lines: string[]) => parseCastMenu(question, makeMenu(lines)) !== null;
  // Without the header, a row that can be chosen is enough to make a table.
  expect(isTable(CAST, ...spells)).toBe(true);
  // Neither a header nor a choice, so nothing shows that this line belongs to a table.
  expect(isTable(CAST, spells[2])).toBe(false);
  // A line that isn't understood does no harm as long as it can't be chosen.
  expect(isTable(CAST, header, spells[2], 'some text')).toBe(true);
  // This one can be chosen, so a table without it would hide a choice.
  expect(isTable(CAST, ...SPELLS, 'c) none of them')).toBe(false);
  expect(isTable('Currently known spells', ...SPELLS)).toBe(true);
  expect(isTable('What do you want to read?', ...SPELLS)).toBe(false);

  // The line for sorting is a choice but no spell, and is kept apart as sortItem. It comes after
  // the header and three spells, hence "#4".
  const sorted = parseCastMenu(CAST, makeMenu([...SPELLS, 'c) [sort spells]']));
  expect(sorted?.sortItem?.selectionInput).toBe('#4');
  // The dagger is understood, but the knife has no rank in brackets and can be chosen, so the
  // whole menu is refused.
  expect(parseEnhanceMenu('Pick a skill to advance:', makeMenu(['dagger [Basic]', 'a) knife 20(20)']))).toBe(
    null,
  );
});

test('techniques tell whether they are ready', () => {
  expect(parseTechniqueMenuLine('  turn undead    3   Soon(12)')).toEqual({
    name: 'turn undead',
    level: 3,
    status: 'Soon(12)',
  });
  // As debug mode writes it.
  expect(parseTechniqueMenuLine('reinforce memory  1X     Prepared(0)')).toMatchObject({ level: 1 });
  // With blanks alone, the turns have to follow the status directly. With tabs they may be a cell
  // of their own, which is joined to the status by a blank.
  expect(parseTechniqueMenuLine('turn undead 3 Soon (12)')).toBeNull();
  expect(parseTechniqueMenuLine('turn undead\t-1 \tSoon\t(12)')).toMatchObject({
    level: -1,
    status: 'Soon (12)',
  });
  // Taking "(12)" off "Soon (12)" leaves a blank at the end, so it matches no known status.
  const statuses = ['Beyond recall', 'Not ready(5)', 'Prepared', 'Active', 'Limit', 'Soon(12)', 'Soon (12)'];
  expect(statuses.map(techniqueStatusBand)).toEqual(
    'locked locked ready active limit soon unknown'.split(' '),
  );

  // The limited technique is listed but counts as neither ready nor active.
  const lines = ['Name  Level  Status', 'a) calm steed 1 Active', 'berserk 2 Prepared', 'grapple 3 Limit'];
  const menu = parseTechniqueMenu('Choose which technique to use', makeMenu(lines));
  expect(menu).toMatchObject({ readyCount: 1, activeCount: 1 });
  expect(menu?.entries).toHaveLength(3);
});

/**
 * Riding comes before any heading, the headings are plain lines without isCategory, and the
 * pick-axe is the one line that can be chosen.
 */
const SKILLS = [
  '(Skills flagged by "*" may be enhanced when you\'re more experienced.)',
  '(Skill slots are scarce).',
  '  # riding               [Basic]',
  'Fighting Skills',
  '    two weapon combat    [Skilled]',
  '    bare-handed combat   [Skilled]',
  'Weapon Skills',
  'a)     pick-axe             [Basic]',
  '  * dagger               [Unskilled]',
  'Spellcasting Skills',
  '    attack spells        [Basic]',
  '    matter spells        [Grand Master]',
];

test('skills stand in their groups, with what comes next and what it costs', () => {
  const menu = parseEnhanceMenu('Pick a skill to advance:', makeMenu(SKILLS));
  // join() writes null as nothing, so a skill without a next rank ends in two commas.
  const describe = menu?.groups.map(({ title, entries }) => [
    title,
    ...entries.map((entry) =>
      [entry.name, entry.availability, entry.nextRank, entry.slotCostForNextRank].join(),
    ),
  ]);
  // From Skilled, rank 3, two weapons cost the full 3 slots, but bare hands floor((3 + 1) / 2) =
  // 2. The matter spells have no rank after Grand Master, yet without a "#" they aren't maxed_out.
  expect(describe).toEqual([
    ['Skills', 'Riding,maxed_out,,'],
    [
      'Fighting Skills',
      'Two Weapon Combat,needs_practice,Expert,3',
      'Bare-Handed Combat,needs_practice,Expert,2',
    ],
    ['Weapon Skills', 'Pick-Axe,available_now,Skilled,2', 'Dagger,needs_experience,Basic,1'],
    ['Spellcasting Skills', 'Attack Spells,needs_practice,Skilled,1', 'Matter Spells,needs_practice,,'],
  ]);
  expect(menu?.legendLines).toEqual([
    'Skills flagged by "*" may be enhanced when you\'re more experienced.',
    'Skill slots are scarce',
  ]);
  expect(menu?.showSlotCost).toBe(true);
  expect(menu?.counts).toEqual({ available_now: 1, needs_experience: 1, needs_practice: 4, maxed_out: 1 });
});

test('a text about skills is read as well, and other texts are left alone', () => {
  // Just the texts remain, without letters or selectionInput, so the pick-axe is no longer
  // available.
  const lines = makeMenu(SKILLS).map(({ text }) => text);
  expect(parseEnhanceMenu('Current skills:', lines)?.counts.available_now).toBe(0);
  // The dagger's line alone: with a single cost there is nothing to compare.
  expect(parseEnhanceMenu('Current skills:', lines.slice(8, 9))?.showSlotCost).toBe(false);
  expect(parseEnhanceMenu('Things that are here:', lines)).toBeNull();
  // The question fits, but no line holds a skill.
  expect(parseEnhanceMenu('Current skills:', ['You have none.'])).toBeNull();
});
