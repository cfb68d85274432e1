import type { QuestionEvent } from '../../../runtime/protocol';
import type { QuestionMenuItem } from '../../interface/game-ui-state';

/** What the hero does with things while the game's messages say nothing of it, or something else each time. */
export type SilentUse = 'drink' | 'eat' | 'zap';

const USES: ReadonlyMap<string, SilentUse> = new Map([
  ['quaff', 'drink'],
  ['eat', 'eat'],
  ['zap', 'zap'],
]);

export function findUseOfCommand(command: string): SilentUse | null {
  return USES.get(command) ?? null;
}

/** Whether the answer is a thing, or the yes to one that is there. Other answers ask for a list, or for none. */
export function namesThing({ asks }: QuestionEvent, answer: string, line?: QuestionMenuItem): boolean {
  if (asks === 'item') return /^[a-z]$/i.test(line?.accelerator ?? answer);
  return asks === 'choice' && answer === 'y';
}
