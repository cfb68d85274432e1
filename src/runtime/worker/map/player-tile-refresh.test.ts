/*
 * Checks when and how the page learns what lies under the hero. The tests arm a check through
 * `playerTile`, change the map or the hero's position as the game would, and let
 * `checkAfterAction` act as the game's next request for a key. `topItem` is what the fake game
 * answers when asked for the item underfoot, while printed cells fill the session's own record;
 * keeping the two different shows where an answer came from. The last test covers the texts that
 * arm a check.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { createSessionFixture, printMapCell, type SessionFixture } from '../session-fixture';
import {
  getPostActionPlayerTileRefreshReasonForAnsweredYnQuestion,
  getPostActionPlayerTileRefreshReasonForMenuItem,
  getPostActionPlayerTileRefreshReasonForQuestion,
  isAutopickupInventoryAssignmentRawPrint,
} from './post-action-reasons';

const FLOOR = 210;
const HERO = 5;
const BOULDER = 194;
const DAGGER = 110;

let fixture: SessionFixture;
let topItem: number;

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  fixture = createSessionFixture('3.6.7');
  // -1 is no item, so a check that asks the game ends in `under_player_item_glyph_cleared`.
  topItem = -1;
  fixture.bridge.constants = {
    ...fixture.bridge.constants,
    GLYPH: { GLYPH_MON_OFF: 0, GLYPH_BODY_OFF: 80, GLYPH_OBJ_OFF: 100, GLYPH_CMAP_OFF: 200 },
  };
  fixture.bridge.helpers = {
    mapglyphHelper: (glyph) => ({ ch: 48, color: 7, special: 0, tileIdx: glyph }),
    topItemGlyphUnderPlayer: () => topItem,
  };
  moveHero(5, 5);
});

function moveHero(x: number, y: number): void {
  fixture.session.callbacks.playerPosition = { x, y };
}

function print(x: number, y: number, glyph: number): void {
  printMapCell(fixture.session, x, y, glyph);
}

/** What the page hears when the game next asks for a key. */
function checkAfterAction(): unknown[] {
  // Drops what arming and printing have sent, so the result holds the events of this check alone.
  fixture.events.length = 0;
  fixture.session.playerTile.refreshPendingPostActionPlayerTile('nh_poskey');
  return fixture.events;
}

function stepOnto(x: number, y: number): void {
  fixture.session.playerTile.maybeArmPendingPostActionPlayerTileRefreshForLootMoveTarget(x, y, 'for a test');
}

describe('a step onto an item', () => {
  it('is answered with the item once the hero stands there, and only then', () => {
    print(6, 5, DAGGER);
    stepOnto(6, 5);
    // The hero is still at 5,5, so the check waits and stays armed.
    expect(checkAfterAction()).toEqual([]);
    moveHero(6, 5);
    // `topItem` is still -1, so the dagger must come from the snapshot taken when the step was
    // armed.
    expect(checkAfterAction()).toEqual([
      {
        type: 'under_player_item_glyph',
        x: 6,
        y: 5,
        glyph: DAGGER,
        char: '0',
        color: 7,
        tileIndex: DAGGER,
        symidx: null,
      },
    ]);
    // The answer has disarmed the check.
    expect(checkAfterAction()).toEqual([]);
  });

  it('pushes a boulder to the cell beyond, whatever lies around it', () => {
    print(6, 4, BOULDER);
    print(6, 5, BOULDER);
    // From 5,5 to 6,5 is a step of 1,0, so the boulder is expected at 7,5; the one at 6,4 must not
    // confuse this.
    stepOnto(6, 5);
    moveHero(6, 5);
    // Once the hero is drawn there, the cell no longer matches the snapshot, and a push comes into
    // question.
    print(6, 5, HERO);
    print(7, 5, BOULDER);
    expect(checkAfterAction()).toMatchObject([
      { type: 'confirmed_boulder_push', fromX: 6, fromY: 5, toX: 7, toY: 5, glyph: BOULDER },
      { type: 'under_player_item_glyph_cleared', x: 6, y: 5 },
    ]);
  });

  it('pushes nothing else, and no boulder past another', () => {
    print(6, 5, DAGGER);
    stepOnto(6, 5);
    moveHero(6, 5);
    print(6, 5, HERO);
    // It came into sight with the step.
    print(7, 5, DAGGER);
    topItem = DAGGER;
    const daggerUnderfoot = { type: 'under_player_item_glyph', glyph: DAGGER, kind: 'obj' };
    // Had the dagger at 7,5 passed for a pushed one, a push event would come first.
    expect(checkAfterAction()).toMatchObject([daggerUnderfoot]);

    print(7, 5, BOULDER);
    print(8, 5, BOULDER);
    // The cell beyond, 8,5, holds a boulder too, so no push cell is noted for this step.
    stepOnto(7, 5);
    // A giant climbs over it.
    moveHero(7, 5);
    print(7, 5, HERO);
    topItem = BOULDER;
    expect(checkAfterAction()).toMatchObject([{ type: 'under_player_item_glyph', glyph: BOULDER }]);
  });

  it('is forgotten when the next step leads elsewhere', () => {
    print(6, 5, DAGGER);
    print(5, 6, FLOOR);
    stepOnto(6, 5);
    // Floor is not loot-like, so this step clears the check that the one before has armed.
    stepOnto(5, 6);
    moveHero(6, 5);
    expect(checkAfterAction()).toEqual([]);
  });
});

describe('the armed check', () => {
  it('gives way to reasons of the same or a higher priority only', () => {
    const { playerTile } = fixture.session;
    const armed = () => playerTile.pendingPostActionPlayerTileRefreshReason;
    playerTile.armPendingPostActionPlayerTileRefreshByReason('monster-like-vacated-tile', '');
    playerTile.armPendingPostActionPlayerTileRefreshForQuestion('Pick up what?');
    expect(armed()).toBe('pickup-question');
    playerTile.armPendingPostActionPlayerTileRefreshForQuestion('What do you want to drop? [abc or ?*]');
    expect(armed()).toBe('drop-question');
    print(6, 5, DAGGER);
    stepOnto(6, 5);
    // The question ranks below the step, which therefore stays armed.
    playerTile.armPendingPostActionPlayerTileRefreshForQuestion('Pick up what?');
    expect(armed()).toBe('move-onto-lootlike-tile');
  });

  it('waits while the game can not be asked', () => {
    const { input, playerTile } = fixture.session;
    input.activeInputRequest = {} as never;
    // Armed without asking, since the open request bars the helpers; the first check then leaves
    // it armed for the second.
    playerTile.maybeArmPendingPostActionPlayerTileRefreshForCurrentPlayerLoot('for a test');
    expect(checkAfterAction()).toEqual([]);
    input.activeInputRequest = null;
    expect(checkAfterAction()).toEqual([{ type: 'under_player_item_glyph_cleared', x: 5, y: 5 }]);
  });

  it('is answered at once by a line that names a picked-up item', () => {
    const { playerTile } = fixture.session;
    print(5, 5, DAGGER);
    stepOnto(5, 5);
    fixture.events.length = 0;
    // The hero already stands on the target and the game can be asked, so the answer needs no key
    // request.
    playerTile.armPendingPostActionPlayerTileRefreshForAutopickupRawPrint('f - a dagger.');
    expect(fixture.events).toEqual([{ type: 'under_player_item_glyph_cleared', x: 5, y: 5 }]);
    expect(playerTile.pendingPostActionPlayerTileRefreshReason).toBeNull();
  });
});

it('recognises the texts that change what lies under the hero', () => {
  expect(getPostActionPlayerTileRefreshReasonForQuestion(' What would you like to EAT? ')).toBe(
    'eat-question',
  );
  expect(getPostActionPlayerTileRefreshReasonForQuestion('Really attack?')).toBeNull();
  expect(getPostActionPlayerTileRefreshReasonForMenuItem({ text: 'Pick up items' })).toBe('pickup-auto-menu');
  expect(getPostActionPlayerTileRefreshReasonForMenuItem({ text: 'Drop items' })).toBe('drop-auto-menu');
  // It begins like the word `eat` and still arms nothing.
  expect(getPostActionPlayerTileRefreshReasonForMenuItem({ text: 'Eaten corpse' })).toBeNull();
  const corpse = 'There is a corpse here; eat it?';
  expect(getPostActionPlayerTileRefreshReasonForAnsweredYnQuestion(corpse, 'y')).toBe('eat-confirm-question');
  expect(getPostActionPlayerTileRefreshReasonForAnsweredYnQuestion(corpse, 'n')).toBeNull();
  // The second argument is true for `slashem`, where the line may come without its inventory
  // letter.
  expect(isAutopickupInventoryAssignmentRawPrint('$ - 12 gold pieces.', false)).toBe(true);
  expect(isAutopickupInventoryAssignmentRawPrint('12 gold pieces.', true)).toBe(true);
  expect(isAutopickupInventoryAssignmentRawPrint('12 gold pieces.', false)).toBe(false);
  expect(isAutopickupInventoryAssignmentRawPrint('Well-done.', true)).toBe(false);
});
