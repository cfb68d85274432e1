/*
 * Checks when the inventory panel asks the game for its list, when the dialog shows, and what is
 * sent for an action with an item. Requests go out as the key "i", and the tests answer them by
 * calling receiveInventory themselves. Time is faked, since silent requests come from a check that
 * repeats every 50 ms. Taking the sent input also empties it, so each expectation covers only what
 * was sent since the one before.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { RuntimeMenuItem } from '../../../runtime/protocol';
import { createQuestion } from '../../../runtime/question';
import type { InventoryDialogState } from '../../interface/game-ui-state';
import { FixtureInput } from '../input-fixture';

/**
 * A capital first letter makes a line a category without a letter. The others take theirs by menu
 * index, counting categories too: the blessed potion at index 1 is "b", and "nothing" at index 5
 * is "f".
 */
const ITEMS = [
  'Potions',
  'a blessed potion',
  'an uncursed potion',
  'a cursed potion',
  'Special',
  'nothing',
].map((text, menuIndex) => {
  const isCategory = /^[A-Z]/.test(text);
  return {
    text,
    menuIndex,
    isCategory,
    accelerator: isCategory ? '' : 'abcdef'[menuIndex],
  } as RuntimeMenuItem;
});

let input: FixtureInput;
let inventory: FixtureInput['view']['inventory'];
beforeEach(() => {
  // The clock starts far above zero, so a session waiting since 0 has waited much longer than the
  // 100 ms a silent request needs.
  vi.useFakeTimers({ now: 1_000_000 });
  input = new FixtureInput();
  inventory = input.view.inventory;
});
afterEach(() => vi.useRealTimers());

const published = () => input.getPublished('setInventory') as InventoryDialogState;

it('opens when the list arrives, however often the key was pressed', () => {
  inventory.toggleInventoryDialogState();
  // The dialog is still closed here, because only the arriving list opens it. The second press
  // therefore asks again instead of closing, and the second list just refreshes the open dialog.
  inventory.toggleInventoryDialogState();
  expect(input.takeSent()).toEqual(['i', 'i']);
  inventory.receiveInventory(ITEMS);
  inventory.receiveInventory(ITEMS);
  expect(published()).toMatchObject({ visible: true, contextActionsEnabled: true });
  // The uncursed potion stays plain because the pattern wants a word boundary before "cursed", and
  // there is none inside "uncursed".
  expect(
    published()
      .items.slice(1, 4)
      .map(({ className }) => className),
  ).toEqual(['vrl-inventory-text blessed-text', 'vrl-inventory-text', 'vrl-inventory-text cursed-text']);
  inventory.toggleInventoryDialogState();
  // Closing also dropped the wish to open, so a late list updates the items without bringing the
  // dialog back.
  inventory.receiveInventory(ITEMS);
  expect([published().visible, input.takeSent()]).toEqual([false, []]);
});

describe('asking for the list without showing it', () => {
  beforeEach(() => {
    inventory.postponeStartupInventoryRefresh();
  });

  it('is done once at the start, well after the hero is there', () => {
    vi.advanceTimersByTime(2000);
    expect(input.takeSent()).toEqual([]);
    input.view.core.hasSeenPlayerPosition = true;
    // Sets the earliest time to 1200 ms from now, while the check already running keeps its 50 ms
    // rhythm. After 1199 ms the last check was at 1150, too early; the one at 1200 sends the key.
    inventory.postponeStartupInventoryRefresh();
    vi.advanceTimersByTime(1199);
    expect(input.takeSent()).toEqual([]);
    vi.advanceTimersByTime(5000);
    // Even an empty list ends the wait for an answer. The reason was cleared when the key was
    // sent, so no second request follows.
    inventory.receiveInventory([]);
    vi.advanceTimersByTime(5000);
    expect(input.takeSent()).toEqual(['i']);
    expect(published().visible).toBe(false);
  });

  it('is left out when the game has sent it by itself', () => {
    input.view.core.hasSeenPlayerPosition = true;
    // A list with at least one real item cancels the startup request; an empty one would leave it
    // pending.
    inventory.receiveInventory(ITEMS);
    vi.advanceTimersByTime(5000);
    expect(input.takeSent()).toEqual([]);
  });

  it('waits until the key can answer nothing that the player was asked', () => {
    const { commandPrompt, core, connection, directionQuestion, infoWindow, question, textRequest } =
      input.view;
    const { inputState } = input.view;
    const session = connection.session as { awaitsCommandSinceMs: number };
    core.hasSeenPlayerPosition = true;
    // Clears the startup reason first, so that each request below stands for its own signal and is
    // not held to the startup delay.
    inventory.receiveInventory(ITEMS);
    const obstacles: [() => void, () => void][] = [
      [() => question.showQuestion(createQuestion('choice', 'Really?')), () => question.hideQuestion()],
      [
        () => directionQuestion.showDirectionQuestion('Where?'),
        () => directionQuestion.hideDirectionQuestion(),
      ],
      [() => textRequest.showTextInputRequest('Who?'), () => textRequest.hideTextInputRequest()],
      [() => infoWindow.showInfoMenuDialog('News', []), () => infoWindow.hideInfoMenuDialog()],
      [() => commandPrompt.startMetaCommandMode(), () => commandPrompt.exitMetaCommandMode()],
      [() => inventory.showInventoryDialog(), () => inventory.hideInventoryDialog()],
      [
        () => Object.assign(inputState, { isTypingCount: true }),
        () => Object.assign(inputState, { isTypingCount: false }),
      ],
      // The first half of a command, or a command that goes on.
      [() => Object.assign(session, { awaitsCommandSinceMs: Infinity }), () => {}],
      [() => Object.assign(session, { awaitsCommandSinceMs: Date.now() + 450 }), () => {}],
    ];
    for (const [open, close] of obstacles) {
      open();
      inventory.requestSilentInventoryRefresh('inventory-updated-signal');
      // Ten checks run in this time, and all must refuse. In the last case the session counts as
      // waiting from 450 ms on, so the check at 500 sees only 50 ms of waiting, less than the
      // required 100.
      vi.advanceTimersByTime(500);
      expect(input.takeSent()).toEqual([]);
      close();
      session.awaitsCommandSinceMs = 0;
      vi.advanceTimersByTime(500);
      expect(input.takeSent()).toEqual(['i']);
      // Without this answer the request would count as still under way, and the next round's
      // request would be ignored.
      inventory.receiveInventory(ITEMS);
    }
  });
});

describe('an action with an item', () => {
  it.each([
    ['quaff', 'b', ['__INVCTX_SELECT__:b:quaff', 'q']],
    [' Eat ', 'b', ['__INVCTX_SELECT__:b:eat', 'e']],
    ['unwield', 'b', ['__INVCTX_SELECT__:-:unwield', 'w']],
    ['info', 'b', ['__INVCTX_SELECT__:b:info', '/']],
    ['loot', 'b', ['__INVCTX_SELECT__:b:loot', 'a']],
    ['juggle', 'b', null],
    ['drop', 'ab', null],
  ])('%s of %s', (action, letter, sequence) => {
    // A null sequence means that nothing may be sent: "juggle" has no key, and "ab" is not a
    // single letter. Otherwise the item choice and the key go out together as one sequence, choice
    // first.
    inventory.runInventoryItemAction(action, letter);
    expect(input.takeSent()).toEqual(sequence ? [sequence] : []);
  });

  it('without a key types its command, and chooses nothing for a command that never comes', () => {
    inventory.runInventoryItemExtendedCommand('dip', 'b');
    expect(input.takeSent()).toEqual(['__INVCTX_SELECT__:b:dip', ['#', 'd', 'i', 'p', 'Enter']]);
    // An open question makes the panel refuse before it sends the item choice, so neither part
    // goes out.
    input.view.question.showQuestion(createQuestion('choice', 'Really?'));
    inventory.runInventoryItemExtendedCommand('dip', 'b');
    expect(input.takeSent()).toEqual([]);
  });

  it('closes the list, and can be repeated if it asks for a direction', () => {
    inventory.showInventoryDialog();
    inventory.runInventoryItemAction('zap', 'b');
    expect(published().visible).toBe(false);
    expect(input.view.repeatAction.consumeRepeatDirectionCandidate()).toEqual({
      kind: 'inventory_command',
      value: 'z',
    });
    // Looking up an item queues nothing to repeat, unlike the zap before it.
    inventory.runInventoryItemAction('info', 'b');
    expect(input.view.repeatAction.consumeRepeatDirectionCandidate()).toBeNull();
  });

  it('is heard when a potion is drunk, and nothing else', () => {
    const quaff = (letter: string) => {
      inventory.runInventoryItemAction('quaff', letter);
      input.view.actionNotes.noteWait();
    };
    inventory.runInventoryItemAction('apply', 'b');
    expect(input.sounds).toEqual([]);
    quaff('b');
    expect(input.sounds).toEqual(['playDrinkSound']);
  });

  it('drops a whole number of them', () => {
    inventory.showInventoryDialog();
    inventory.runInventoryItemDropCount('b', 0.9);
    // NaN fails every comparison, so the count is tested as not at least 1, which refuses it along
    // with 0.9, cut to 0. Refusal comes before the dialog is closed, so it stays visible; 2.5 is
    // cut to 2 and goes through.
    inventory.runInventoryItemDropCount('b', Number.NaN);
    inventory.runInventoryItemDropCount('ab', 2);
    expect([input.takeSent(), published().visible]).toEqual([[], true]);
    inventory.runInventoryItemDropCount('b', 2.5);
    expect([input.takeSent(), published().visible]).toEqual([
      [['__INVCTX_SELECT_COUNT__:b:2:drop', 'd']],
      false,
    ]);
  });
});

// Only a throw answered in time and away from the hero's own cell is heard: 10 seconds is still in
// time, 50 is too late, and "." means the hero.
it.each([
  ['throw', 10_000, 'h', true],
  ['throw', 10_000, '.', false],
  ['throw', 50_000, 'h', false],
  ['zap', 10_000, 'h', false],
])('hears the direction of %s after %i ms, %s, as a throw: %s', (action, delayMs, direction, isThrow) => {
  inventory.runInventoryItemAction(action, 'b');
  vi.advanceTimersByTime(delayMs);
  input.view.directionQuestion.showDirectionQuestion('In what direction?');
  input.view.directionQuestion.submitDirectionAnswer(direction);
  expect(input.sounds.includes('playThrownWeaponSound')).toBe(isThrow);
});
