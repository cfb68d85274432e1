/*
 * Checks the reading of a glance in two steps, as the hint is inferred from the answer and not
 * from the whole line.
 */
import { expect, it } from 'vitest';
import { inferHintFromGlanceText, readGlanceAnswer } from './glance-text';

// Brackets within the answer are kept and a closing part in square brackets is dropped, as for the
// watchman.
it.each([
  ['- the interior of a monster or a wall or an open door (wall)', 'wall', 'wall'],
  ['| an open door or a grave (grave)', 'grave', 'feature'],
  ['+ a spellbook or a door (light blue spellbook)', 'light blue spellbook', 'loot'],
  ['@ a human or elf (peaceful watchman (on duty)) [seen: warned]', 'peaceful watchman (on duty)', 'monster'],
  ['f a cat or other feline', 'f a cat or other feline', 'unknown'],
  ['You see here a ring (for sale, 100 zm).', 'You see here a ring (for sale, 100 zm).', 'loot'],
])('%s', (line, answer, hint) => {
  expect(readGlanceAnswer(line)).toBe(answer);
  expect(inferHintFromGlanceText([answer])).toBe(hint);
});
