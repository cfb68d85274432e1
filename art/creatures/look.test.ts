/*
 * Draws every monster of each game build, then looks for repeated pictures and for narrow margins.
 */
import { expect, test } from 'vitest';
import { GAME_BUILDS } from '../../games/tables/game-build';
import { MONSTERS } from '../../games/tables/monsters';
import { monsterLook } from '../atlas/tile-plan';
import { readDrawing } from '../drawing/relief';

test.each(GAME_BUILDS)(
  'every creature of %s has a picture of its own, and nothing of it is cut off',
  (build) => {
    const looks = MONSTERS[build].map((monster) => monsterLook(monster));
    const namesWhere = (isSo: (look: string, index: number) => boolean) =>
      MONSTERS[build].filter((_, i) => isSo(looks[i], i)).map(({ name }) => name);
    // `indexOf` finds the first equal drawing, so a pair names only its later creature.
    expect(namesWhere((look, i) => looks.indexOf(look) !== i)).toEqual([]);
    const isCutOff = (look: string) => {
      const { x = 0, y = 0, width = 0, height = 0 } = readDrawing(look).getBBox() ?? {};
      // A missing box counts as zeros, which leaves margin 0 and fails too.
      return Math.min(x, y, 32 - x - width, 32 - y - height) < 0.9;
    };
    expect(namesWhere(isCutOff)).toEqual([]);
  },
);
