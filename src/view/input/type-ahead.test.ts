// @vitest-environment happy-dom
import { beforeEach, expect, it } from 'vitest';
import type { AwaitedInput, RuntimeEvent } from '../../runtime/protocol';
import { createQuestion } from '../../runtime/question';
import { type PlayedGame, type Player, type SeenView, startGame } from '../played/played-view-fixture';

let game: PlayedGame;
let player: Player;
let view: SeenView;

beforeEach(async () => {
  // With number_pad off, letters such as j count as directions, which the row for the cursor below
  // needs.
  ({ game, player, view } = await startGame({ initOptions: ['number_pad:0'] }));
  game.heroArrivesAt(10, 5);
  // From here on a key that reaches the game leaves it busy until the test calls awaits, so the
  // keys after it have to wait.
  game.becomesSlow();
});

const question = (text: string, choices: string): RuntimeEvent =>
  createQuestion('choice', text, { keys: [...choices] });
const textRequest: RuntimeEvent = { type: 'text_request', text: 'What do you want to write?', maxLength: 99 };
const page: RuntimeEvent = { type: 'info_menu', title: 'A book', lines: ['Long ago'], blocking: 1 };
const cursor: RuntimeEvent = { type: 'position_input_state', active: true, origin: 'direct' };

// The first of the keys is the command that makes the game busy; the others wait for the event. In
// the row with the page, s closes the text as a space and makes the game busy again, so it is not
// also a search, and Enter stays in the queue.
it.each<[meaning: string, keys: string, event: RuntimeEvent, awaited: AwaitedInput, heard: string[]]>([
  ['an answer', 'w b', question('What do you want to wield?', 'abc'), 'key', ['b']],
  ['a cancellation', 'd Escape', question('What do you want to drop?', ''), 'key', ['Escape']],
  ['the close of a text, and only that', 'r s Enter', page, 'key', [' ']],
  ['a step of the cursor', '; j', cursor, 'position', ['j']],
])('a key typed ahead becomes %s', (_meaning, keys, event, awaited, heard) => {
  const [command, ...others] = keys.split(' ');
  player.presses(command);
  // TypeAhead cancels the event of a key that it keeps, so a false here proves that the key was
  // held.
  for (const key of others) expect(player.presses(key), 'left to the browser').toBe(false);
  // Takes out what was heard so far, so that the later check sees only what the waiting keys
  // caused.
  expect(game.takeHeard()).toEqual([command]);
  game.tells(event);
  game.awaits(awaited);
  expect(game.takeHeard()).toEqual(heard);
  expect(view.interface).toMatchObject({ question: null, infoMenu: null, textInput: null });
});

it('keys typed ahead have their turn one after the other, and write into a text', () => {
  for (const key of ['s', 'E', '-', 'Enter', 'E', 'l']) player.presses(key);
  const heard = [];
  for (let turn = 0; turn < 3; turn += 1) {
    heard.push(...game.takeHeard());
    // Each awaits lets one key go, as that key makes the game busy again. A third would hand out
    // Enter as a command instead of leaving it to the text.
    if (turn < 2) game.awaits('command');
  }
  expect(heard).toEqual(['s', 'E', '-']);
  game.tells(textRequest);
  // Enter, E and l are left. Enter is skipped because no text stands before it, and without an end
  // key the dialog opens with "El" for the player to go on.
  expect(view.interface.textInput).toMatchObject({ text: 'What do you want to write?', typedText: 'El' });
  game.awaits('text');
  player.controls.submitTextInput('Elf');
  game.awaits('command');
  expect(game.takeHeard()).toEqual(['__TEXT_INPUT__:Elf']);
});

it.each([
  [[...'Elg', 'Backspace', 'f', 'Enter'], '__TEXT_INPUT__:Elf'],
  [[...'El', 'Escape'], 'Escape'],
])('a line that was ended before the game asked for it is answered: %j', (line, answer) => {
  // E and the hyphen lead up to the text request. Then "Elg" loses its g to Backspace, f makes it
  // "Elf" and Enter ends it; Escape gives up the text instead. The s behind the end key must stay
  // queued as the next command.
  for (const key of ['E', '-', ...line, 's']) player.presses(key);
  game.awaits('key');
  game.takeHeard();
  game.tells(textRequest);
  game.awaits('text');
  game.awaits('command');
  expect(game.takeHeard()).toEqual([answer, 's']);
  expect(view.interface.textInput).toBeNull();
});

it('the open inventory has its own keys at once, whatever the game does', () => {
  player.controls.toggleInventoryDialog();
  game.tells({ type: 'inventory_update', items: [], window: 4 });
  expect(view.interface.inventory.visible).toBe(true);
  // The name of this key is longer than one character, so holdKey leaves it to an open inventory
  // even if the game is busy. A letter would have to wait.
  player.presses('Enter');
  expect(view.interface.inventory.visible).toBe(false);
});

it('a held key neither answers a question nor goes on when it is released', () => {
  const hold = () => player.presses('y', { repeat: true });
  player.presses('y');
  // Only the first of the two repeats is queued: holdKey takes a repeat only while nothing else
  // waits.
  hold();
  hold();
  game.tells(question('Really attack the dwarf?', 'yn'));
  game.awaits('key');
  expect(game.takeHeard()).toEqual(['y']);
  expect(view.interface.question).not.toBeNull();

  player.presses('n');
  hold();
  // The release drops the repeat that waits behind n. Otherwise y would go out as a command once
  // the game waits again.
  player.does(new KeyboardEvent('keyup', { key: 'y' }));
  game.awaits('command');
  expect(game.takeHeard()).toEqual(['n']);
});

it('what the game no longer asks is closed', () => {
  player.presses('s');
  game.tells(question('Really?', 'yn'));
  game.tells(page);
  game.tells(cursor);
  game.awaits('command');
  expect(view.interface).toMatchObject({ question: null, infoMenu: null, positionInputActive: false });
  // Closing what is out of date sends nothing: the game hears no Escape or space for it.
  expect(game.takeHeard()).toEqual(['s']);
});

it('commands of the interface wait for their turn as keys do, and nobody waits for a game that failed', () => {
  player.presses('d');
  player.controls.runQuickAction('search');
  game.tells(question('What do you want to drop?', 'ab'));
  game.awaits('key');
  // The search must not be taken for an answer, so it is not heard while the question stands.
  expect(game.takeHeard()).toEqual(['d']);
  player.presses('a');
  player.presses('s');
  game.posts({ type: 'runtime_error', error: 'out of memory' });
  expect(player.controls.inputState.isGameBusy()).toBe(false);
  // Empties the list, so that the last check is about x alone, which goes out without any awaits.
  game.takeHeard();
  player.presses('x');
  expect(game.takeHeard()).toEqual(['x']);
});

it('a command of the interface closes the texts before it one by one', () => {
  game.tells(page);
  game.awaits('key');
  player.controls.runQuickAction('search');
  expect(game.takeHeard()).toEqual([' ']);
  game.tells(page);
  game.awaits('key');
  expect(game.takeHeard()).toEqual([' ']);
  // The search has outlasted both pages, each closed by a space of its own, and goes out only when
  // a command is awaited.
  game.awaits('command');
  expect(game.takeHeard()).toEqual(['s']);
});

it('the game is saved whatever it asks, and need not ask whether the player means it', () => {
  game.asks('What do you want to drop?');
  game.awaits('key');
  player.controls.saveGame(true);
  expect(game.takeHeard()).toEqual(['Escape']);
  game.awaits('command');
  // Key and confirmation go out together as one input, after Escape has ended the question.
  expect(game.takeHeard()).toEqual([['S', 'y']]);
});
