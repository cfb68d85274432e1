/*
 * Tests the rows that the options dialog draws: their grouping into tabs, their texts, the format
 * of slider values and the conditions under which a row is inactive. The rows come from the real
 * option table and the active catalogue, so the expected English labels and number formats depend
 * on the language in force during the run.
 */
import { describe, expect, test } from 'vitest';
import type { ClientOptions } from '../../config/client-options';
import { normalizeClientOptions } from '../../config/client-options-normaliser';
import {
  CLIENT_OPTION_SCHEMA,
  type ClientOptionSchemaRow,
  formatSliderValue,
  listClientOptionSchemaRows,
} from './client-option-schema';

/**
 * Throws for an unknown key, so that a renamed option fails with its name and not with a vague
 * mismatch.
 */
function findRow(key: string): ClientOptionSchemaRow {
  const row = CLIENT_OPTION_SCHEMA.find((candidate) => candidate.key === key);
  if (!row) throw new Error(`No row "${key}".`);
  return row;
}

test('a tab shows the rows of its group, and only those', () => {
  const listKeys = (groupKey: string) => listClientOptionSchemaRows(groupKey).map(({ key }) => key);
  // Order counts here. The headings of sections are rows of the tab too, while the heading of the
  // group itself is left out.
  expect(listKeys('group-mobile')).toEqual([
    'section-mobile-messages',
    'showPersistentMobileMessageLog',
    'rumbleEnabled',
    'section-mobile-safe-zone',
    'manualMobileBottomSafeZoneEnabled',
    'manualMobileBottomSafeZoneVerticalPx',
    'manualMobileBottomSafeZoneHorizontalPx',
    'manualMobileRightSafeZoneHorizontalPx',
  ]);
  expect(listKeys('group-sound')).toEqual(['soundEnabled']);
  expect(listKeys('group-compatibility').at(-1), 'what has a control elsewhere is no row').toBe(
    'darkCorridorWallSolidColorOverrideEnabled',
  );
  // A group without rows gives an empty list and no error.
  expect(listKeys('group-updates')).toEqual([]);
});

test('choices bear the texts of the catalogue, languages their own names', () => {
  expect(findRow('bloodDetail')).toMatchObject({
    label: 'Blood detail',
    options: [
      { value: 'veryLow', label: 'Very low' },
      { value: 'low', label: 'Low' },
      { value: 'medium', label: 'Medium' },
      { value: 'high', label: 'High' },
    ],
  });
  // The list of languages may grow, so only one entry is looked for, under its own name and not a
  // translated one.
  expect(findRow('locale')).toMatchObject({
    options: expect.arrayContaining([{ value: 'ja', label: '日本語' }]),
  });
});

// Percentages are stored as fractions. 0.29 * 100 is slightly below 29 in floating point, so the
// first case fails if the product is cut off instead of rounded.
test.each([
  [0.29, '%', '29%'],
  [-0.25, '%', '-25%'],
  [1.5, 'x', '1.50x'],
  [62, '°', '62°'],
  [520, 'ms', '520ms'],
] as const)('%f in %s reads %s', (value, unit, text) => {
  expect(formatSliderValue(value, unit)).toBe(text);
});

describe('an option can be changed only where it has an effect', () => {
  const VULTURE = { tilesetPath: 'vulture:' };
  const NO_DARK_WALLS = { darkCorridorWalls367: false, overrideNh5DarkCorridorWallTiles: false };

  // Each case has one set of options under which the row works and a list of sets that must each
  // switch it off on their own. What a set leaves out takes the normalised default: the empty set
  // for tilesetPath works because the default mode is neither "ascii" nor "terminal".
  test.each<[key: keyof ClientOptions, active: Partial<ClientOptions>, inactive: Partial<ClientOptions>[]]>([
    ['fpsMode', { tilesetMode: 'ascii' }, [{ tilesetMode: 'terminal' }]],
    ['fpsFov', { fpsMode: true }, [{ fpsMode: false }]],
    [
      'controllerFpsMoveRepeatMs',
      { fpsMode: true, controllerEnabled: true },
      [{ fpsMode: true }, { controllerEnabled: true }],
    ],
    ['tilesetPath', {}, [{ tilesetMode: 'ascii' }, { tilesetMode: 'terminal' }]],
    ['inventoryTileOnlyMotion', { reduceInventoryMotion: false }, [{ reduceInventoryMotion: true }]],
    ['inventoryFixedTileSize', { reduceInventoryMotion: true }, [{ reduceInventoryMotion: false }]],
    ['lightingEnabled', { tilesetMode: 'ascii' }, [{ tilesetMode: 'terminal' }]],
    [
      'bloodStrength',
      { bloodMist: false },
      [
        { bloodMist: false, bloodGround: false },
        { bloodMist: false, tilesetMode: 'terminal' },
      ],
    ],
    ['bloodDetail', { bloodMist: false }, [{ bloodGround: false }]],
    ['bloodMistColorHex', { bloodGround: false }, [{ bloodMist: false }]],
    ['darkCorridorWalls367', { ...VULTURE, tilesetMode: 'ascii' }, [VULTURE]],
    ['darkCorridorWallTileOverrideEnabled', { darkCorridorWalls367: false }, [NO_DARK_WALLS, VULTURE]],
  ])('%s', (key, active, inactive) => {
    const row = findRow(key);
    // A row without a condition counts as active, so a condition that got lost shows up as false
    // where true is expected.
    const isInactive = (options: Partial<ClientOptions>) =>
      'inactive' in row && row.inactive?.(normalizeClientOptions(options));
    // The active set comes first, so the expected list is one false followed by a true for each
    // inactive set.
    expect([active, ...inactive].map(isInactive)).toEqual([false, ...inactive.map(() => true)]);
  });
});
