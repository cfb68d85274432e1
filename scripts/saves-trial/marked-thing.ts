import type { RuntimeMenuItem } from '../../src/runtime/protocol';
import type { Random } from '../trial-parts/random';

/** A thing of the pack that the player has given a name or another letter, which takes no time. */
export interface MarkedThing {
  letter: string;
  /** A number; "" before the first. */
  name: string;
}

const LETTERS = 'ghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';

/** The first thing before any is marked; null in an empty pack. */
export function findMarkedThing(pack: readonly RuntimeMenuItem[]): MarkedThing | null {
  const things = pack.filter(({ accelerator }) => accelerator !== '' && accelerator !== '$');
  const marked = things.find(({ text }) => readName(text) !== '') ?? things[0];
  return marked ? { letter: marked.accelerator, name: readName(marked.text) } : null;
}

function readName(text: string): string {
  return /\bnamed (\d+)\b/.exec(text)?.[1] ?? '';
}

export function markAnew({ letter, name }: MarkedThing, random: Random): MarkedThing {
  if (name === '' || random(2) === 0) return { letter, name: String(Number(name) + 1) };
  const letters = LETTERS.replace(letter, '');
  return { letter: letters.charAt(random(letters.length)), name };
}
