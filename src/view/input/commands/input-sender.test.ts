import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { FixtureInput } from '../input-fixture';

beforeEach(() => {
  vi.useFakeTimers({ now: 1_000_000 });
});
afterEach(() => {
  vi.useRealTimers();
});

it('runs with the prefix of the number pad mode', () => {
  for (const [mode, prefix] of [
    ['0', 'G'],
    ['1', '5'],
  ]) {
    const input = new FixtureInput({ initOptions: [`number_pad:${mode}`] });
    input.view.sender.sendForcedDirectionalInput('k');
    expect(input.takeSent()).toEqual([[prefix, 'k']]);
  }
});

it('remembers where the player pointed last, without a game and as an answer as well', () => {
  const { view, sent } = new FixtureInput();
  view.connection.session = null;
  view.sender.sendInput('u');
  view.sender.sendInputSequence(['h']);
  view.directionQuestion.showDirectionQuestion('In what direction?');
  view.sender.sendInput('.');
  expect(view.sender.lastDirectionalAttackContext).toEqual({
    dx: 1,
    dy: -1,
    originX: 10,
    originY: 5,
    capturedAtMs: 1_000_000,
  });
  expect(view.sender.lastManualDirectionalInputAtMs).toBe(1_000_000);
  expect(sent).toEqual([]);
});

describe('footsteps', () => {
  const FROM = { x: 10, y: 5 };
  const TO = { x: 11, y: 5 };
  const walk = (send: (view: FixtureInput['view']) => void, options = {}) => {
    const { view } = new FixtureInput(options);
    send(view);
    const heard: boolean[] = [];
    for (const delayMs of [0, 520, 520, 521]) {
      vi.advanceTimersByTime(delayMs);
      heard.push(view.sender.takePlayerFootstep(FROM, TO));
    }
    return heard;
  };

  it.each([
    ['a step', ['l'], [true, false, false, false]],
    ['a run', ['L'], [true, true, true, false]],
    ['a run by prefix', ['G', 'l'], [true, true, true, false]],
    ['a sequence with a capital', ['L', 'x'], [true, false, false, false]],
    ['no movement', ['s'], [false, false, false, false]],
  ])('%s', (_name, inputs, heard) => {
    const send = ({ sender }: FixtureInput['view']) =>
      inputs.length === 1 ? sender.sendInput(inputs[0]) : sender.sendInputSequence(inputs);
    expect(walk(send)).toEqual(heard);
  });

  it('follow a click on another cell, in the overhead view', () => {
    const click = (x: number) => (view: FixtureInput['view']) => view.sender.sendMouseInput(x, 5, 0);
    expect(walk(click(20))).toEqual([true, true, true, false]);
    expect(walk(click(10))).toEqual([false, false, false, false]);
    expect(walk(click(20), { playMode: 'fps' })).toEqual([false, false, false, false]);
  });

  it('stay away without a step, with the sound off, and for answers', () => {
    const { view } = new FixtureInput();
    view.sender.sendInput('l');
    expect(view.sender.takePlayerFootstep(FROM, FROM)).toBe(false);
    expect(view.sender.takePlayerFootstep(FROM, TO)).toBe(false);
    const answer = (each: FixtureInput['view']) => {
      each.directionQuestion.showDirectionQuestion('In what direction?');
      each.sender.sendInput('L');
    };
    expect(walk(answer)).toEqual([false, false, false, false]);
    const silent = { clientOptions: { soundEnabled: false } };
    expect(walk(({ sender }) => sender.sendInput('L'), silent)).toEqual([false, false, false, false]);
  });
});

describe('a declined report on the dead hero', () => {
  it.each([
    ['Do you want to see your conduct?', 'n', 'y', 'conduct'],
    ['Do you want to see your conduct?', 'Escape', 'y', 'conduct'],
    ['Do you want to see your conduct?', 'y', 'y', null],
    ['Do you want your possessions identified?', 'n', 'n', null],
  ])('%s %s', (question, answer, sent, kind) => {
    const input = new FixtureInput();
    input.view.gameOver.setGameOverState(true, 'killed by a newt');
    input.view.question.showQuestion(question, 'ynq', 'n', []);
    input.view.sender.sendInput(answer);
    expect(input.takeSent()).toEqual([sent]);
    expect(input.view.gameOver.pendingSuppressedGameOverReportKind).toBe(kind);
  });

  it('is no concern of the living', () => {
    const input = new FixtureInput();
    input.view.question.showQuestion('Do you want to see your conduct?', 'ynq', 'n', []);
    input.view.sender.sendInput('n');
    expect(input.takeSent()).toEqual(['n']);
  });
});
