/*
 * Checks what reaches the game when the player runs or answers a question, including answers that
 * are changed on the way.
 */
import { describe, expect, it } from 'vitest';
import { createQuestion } from '../../../runtime/question';
import { FixtureInput } from '../input-fixture';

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

// Declining the conduct with "n" or Escape still sends "y" and notes the kind of report to
// suppress. The possessions also get a "y", but nothing is noted.
describe('a declined report on the dead hero', () => {
  it.each([
    ['Do you want to see your conduct?', 'n', 'y', 'conduct'],
    ['Do you want to see your conduct?', 'Escape', 'y', 'conduct'],
    ['Do you want to see your conduct?', 'y', 'y', null],
    ['Do you want your possessions identified?', 'n', 'y', null],
    ['Do you want a list of species genocided?', 'q', 'n', null],
  ])('%s %s', (question, answer, sent, kind) => {
    const input = new FixtureInput();
    // The death and the mark of a report are both set before the answer is given.
    input.view.gameOver.setGameOverState(true, 'killed by a newt');
    input.view.question.showQuestion(createQuestion('choice', question, { isReport: true }));
    input.view.sender.sendInput(answer);
    expect(input.takeSent()).toEqual([sent]);
    expect(input.view.gameOver.pendingSuppressedGameOverReportKind).toBe(kind);
  });

  // Here the hero lives and the question isn't marked as a report, so the "n" goes out unchanged.
  it('is no concern of the living', () => {
    const input = new FixtureInput();
    input.view.question.showQuestion(createQuestion('choice', 'Do you want to see your conduct?'));
    input.view.sender.sendInput('n');
    expect(input.takeSent()).toEqual(['n']);
  });
});
