import { beforeAll, describe, expect, test } from 'vitest';
import { getLocaleStrings, loadLocale, SUPPORTED_LOCALES } from './locale';
import { EN_US_STRINGS } from './locales/en-us';
import { isPlainObject } from './merge-locale-overlay';

/** Every leaf as "path: kind", a formatter with the number of its arguments. */
function describeLeaves(node: unknown, path: string[] = []): string[] {
  if (isPlainObject(node)) {
    return Object.entries(node).flatMap(([key, child]) => describeLeaves(child, [...path, key]));
  }
  const kind = typeof node === 'function' ? `formatter of ${node.length}` : typeof node;
  return [`${path.join('.')}: ${kind}`];
}

describe.each(SUPPORTED_LOCALES)('the texts of %s', (code) => {
  beforeAll(() => loadLocale(code));

  test('have the shape of the English ones', () => {
    expect(describeLeaves(getLocaleStrings(code))).toEqual(describeLeaves(EN_US_STRINGS));
  });

  test('carry the tag of their language', () => {
    const { language } = new Intl.Locale(getLocaleStrings(code).meta.locale);
    expect(language).toBe(code.split('-')[0]);
  });
});

test('English counts one thing in the singular, and slots from 1', () => {
  const { castMenu, controller, enhanceMenu } = EN_US_STRINGS;
  expect([0, 1, 2].map(controller.controllerDetected)).toEqual([
    '0 controllers detected.',
    '1 controller detected.',
    '2 controllers detected.',
  ]);
  expect([0, 1, 2].map(castMenu.summary.schoolCount)).toEqual(['0 schools', '1 school', '2 schools']);
  expect([0, 1, 2].map(enhanceMenu.slotCount)).toEqual(['0 slots', '1 slot', '2 slots']);
  expect(controller.slotLabel(0)).toBe('Slot 1');
});
