/*
 * Makes random choices in each version whose real game is there, and expects no faults.
 */
import { expect, it } from 'vitest';
import { hasRealGame } from '../games/game-files';
import { RUNTIME_VERSIONS } from '../src/config/runtime-version';
import { runChoicesTrial } from './choices-trial/trial';

const CHOICES = 120;

it.each(RUNTIME_VERSIONS.filter(hasRealGame))(
  `${CHOICES} random choices in the real %s act on what was chosen`,
  async (version) => {
    const faults: string[] = [];
    // push gives the new length, so the answer is true for two faults and false from the third.
    await runChoicesTrial({ version, choices: CHOICES, onFault: ({ message }) => faults.push(message) < 3 });
    expect(faults).toEqual([]);
  },
  180_000,
);
