/*
 * Checks how ExtendedCommands reads the game's table of commands, offers its names and turns what
 * the player types or picks into a place in that table, or -1 for none. writeCommandTable lays a
 * table into the module's memory, and createCommandSession puts one into a new session. The tests
 * then play both sides: they send keys as the page would and call handleGetExtCmd as the game
 * would. Expected places count from 0 in COMMANDS, so moving a name there changes them.
 */
import { describe, expect, it } from 'vitest';
import type { RuntimeVersion } from '../../../config/runtime-version';
import { holdClock } from '../fixed-clock-fixture';
import { extractExtendedCommandSubmission } from '../input/extended-command-names';
import { createSessionFixture, type SessionFixture } from '../session-fixture';

/** Of a command that the game only knows in debug mode. */
const DEBUG_FLAG = 4;
const COMMANDS = ['#', '?', '2weapon', 'chat', 'glance', 'loot', 'Pray', 'quit', 'ride', 'rub', 'version'];

/** A table as the game holds it in memory. */
function writeCommandTable(fixture: SessionFixture, commands = COMMANDS): void {
  const { module, bridge, session } = fixture;
  const { stride, textPtrOffset, flagsOffset } = session.memory.getRuntimePointerContract().extcmd;
  const table = module._malloc((commands.length + 1) * stride);
  for (const [index, name] of commands.entries()) {
    module.setValue(table + index * stride + textPtrOffset, fixture.writeText(name), 'i32');
    if (name.startsWith('wiz')) module.setValue(table + index * stride + flagsOffset, DEBUG_FLAG, 'i32');
  }
  // The pointer list names a slot that holds the table's address, not the table itself, so a
  // reader has one step more to follow.
  const slot = module._malloc(4);
  module.setValue(slot, table, '*');
  bridge.pointers = { extcmdlist: slot };
}

function createCommandSession(version: RuntimeVersion = '3.6.7', initOptions: string[] = []): SessionFixture {
  const fixture = createSessionFixture(version, { initOptions });
  const padding = Array.from({ length: 12 }, (_, index) => `wiz${index}`);
  writeCommandTable(
    fixture,
    version === 'slashem' ? [...COMMANDS.slice(2), 'enhance', ...padding] : COMMANDS,
  );
  return fixture;
}

holdClock();

describe('ExtendedCommands', () => {
  it('publishes the names of a table that it finds behind a slot, and waits for one that comes late', () => {
    const fixture = createSessionFixture();
    fixture.session.commands.emitExtendedCommands('snapshot');
    writeCommandTable(fixture);
    // The empty result of the first call wasn't cached, so this one reads the memory again.
    fixture.session.commands.emitExtendedCommands('snapshot');
    const [empty, full] = fixture.eventsOf('extended_commands').map((event) => event.commands);
    expect(empty).toEqual([]);
    expect(full).toEqual(['2weapon', 'chat', 'glance', 'loot', 'pray', 'quit', 'ride', 'rub', 'version']);
  });

  it('offers the commands of debug mode in that alone', () => {
    const fixture = createSessionFixture();
    const commands = [...COMMANDS, 'wizwish'];
    for (const debug of [0, 1]) {
      writeCommandTable(fixture, commands);
      // The entries are cached in the first round, so the second table goes unread. The debug flag
      // is looked up at each emission, and that alone makes the lists differ.
      fixture.bridge.globals = { flags: { debug } };
      fixture.session.commands.emitExtendedCommands('snapshot');
    }
    const offered = fixture.eventsOf('extended_commands').map((event) => event.commands.includes('wizwish'));
    expect(offered).toEqual([false, true]);
  });

  it.each([
    ['pray', 6],
    ['PR', 6],
    ['r', -1],
    ['', -1],
    ['nothing', -1],
  ])('answers the typed command "%s" with %i', (name, index) => {
    const { session } = createCommandSession();
    session.sendInputSequence(['#', ...name, 'Enter']);
    // 35 is the "#" that is queued along with the name. "PR" then finds Pray at 6 as its sole
    // match, while "r" fits both ride and rub and gives -1.
    expect(session.input.requestInputCode('position')).toBe(35);
    expect(session.commands.handleGetExtCmd()).toBe(index);
  });

  it.each([
    [['#', 'p', 'x', 'Backspace', 'R', '\n'], 'pr'],
    [['#', 'Enter'], ''],
    [['#', 'p', 'ArrowUp', 'Enter'], null],
    [['#', 'p'], null],
    [['p', 'Enter'], null],
  ])('reads the sequence %j', (inputs, name) => {
    // An empty string is a submitted command without a name. Null means that the sequence is no
    // whole command: the "#" or the closing key is lacking, or a foreign key came between.
    expect(extractExtendedCommandSubmission(inputs)).toBe(name);
  });

  it('reads letters that were typed ahead, and leaves what follows them', () => {
    const { session } = createCommandSession();
    for (const key of ['p', 'R', 'Enter', 'x']) session.sendInput(key);
    expect(session.commands.handleGetExtCmd()).toBe(6);
    // Enter ended the name at "pr", so the x stayed in the queue; 120 is its code.
    expect(session.prompts.handleNhgetch()).toBe(120);
    for (const key of ['p', 'Escape']) session.sendInput(key);
    expect(session.commands.handleGetExtCmd()).toBe(-1);
  });

  it('drops a command that an open question would take for its answer', async () => {
    const { session } = createCommandSession();
    const answer = session.prompts.handleYnFunction('Really?', 'yn', 110);
    session.sendInputSequence(['#', ...'pray', 'Enter']);
    expect(session.commands.pendingExtendedCommand).toBeNull();
    session.sendInput('n');
    expect(await answer).toBe(110);
    // The y in "pray" would have been a valid answer, so neither the "#" nor a letter may stay
    // behind.
    expect(session.input.inputBroker.queue).toEqual([]);
  });

  it.each([
    ['__MENU_SELECT__:4', 6],
    ['__MENU_SELECT__:99', -1],
    ['Escape', -1],
    ['ArrowUp', -1],
  ])('lets the page choose from its menu with %s', async (input, index) => {
    const { session, eventsOf } = createCommandSession('3.6.7', ['extmenu']);
    session.sendInputSequence(['#', 'Enter']);
    const answer = session.commands.handleGetExtCmd();
    expect(eventsOf('question')[0].lines[4]).toMatchObject({
      menuIndex: 4,
      commandIndex: 6,
      text: 'pray',
    });
    session.sendInput(input);
    expect(await answer).toBe(index);
  });

  it('takes a name typed into the menu, and gives way to a question', async () => {
    const { session } = createCommandSession('3.6.7', ['extmenu']);
    const typed = session.commands.handleGetExtCmd();
    for (const key of ['g', 'x', 'Backspace', 'Enter']) session.sendInput(key);
    // Backspace takes the x away again, and the g that is left fits glance alone, at place 4.
    expect(await typed).toBe(4);
    const interrupted = session.commands.handleGetExtCmd();
    session.input.waitForQuestionInput();
    expect(await interrupted).toBe(-1);
  });
});
