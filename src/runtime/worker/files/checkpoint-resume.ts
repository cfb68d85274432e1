/*
 * Binds the game's exported `resume_checkpoint_save` as a function that takes a plain name. The
 * way through `cwrap` is tried first; when it gives null, the direct way writes the name into the
 * module's memory itself. Both go through `resumeNamed`, which normalizes the name before the game
 * sees it.
 */
import type { GameModule } from '../game/game-module';
import { normalizeCharacterNameValue } from '../game/runtime-options';

/** Gives 1 when the game will resume the checkpoint of that name. */
export type ResumeCheckpointSave = (name: string) => number;

/** The build's resume function, or null when the module offers no way to call it. */
export function bindCheckpointResume(module: GameModule): ResumeCheckpointSave | null {
  if (!module.cwrap) return null;
  try {
    return bindWrappedResume(module) ?? bindDirectResume(module);
  } catch (error) {
    console.warn('Failed to bind direct resume_checkpoint_save bridge from NetHack runtime:', error);
    return null;
  }
}

function bindWrappedResume(module: GameModule): ResumeCheckpointSave | null {
  try {
    const resume = module.cwrap?.('resume_checkpoint_save', 'number', ['string']);
    return typeof resume === 'function' ? resumeNamed((name) => resume(name)) : null;
  } catch (error) {
    console.warn('Failed to wrap resume_checkpoint_save:', error);
    return null;
  }
}

function bindDirectResume(module: GameModule): ResumeCheckpointSave | null {
  const { _resume_checkpoint_save: resume, _malloc: reserve, _free: release, stringToUTF8 } = module;
  if (!resume || !reserve || !release || !stringToUTF8) return null;
  return resumeNamed((name) => {
    // UTF-8 needs at most three bytes for a UTF-16 unit, so four are ample, and one more holds the
    // closing NUL: "Tarn" reserves 17.
    const size = name.length * 4 + 1;
    const address = reserve(size);
    try {
      stringToUTF8(name, address, size);
      return resume(address);
    } finally {
      // Runs also when the call throws, so the reserved memory is given back either way.
      release(address);
    }
  });
}

function resumeNamed(resume: (name: string) => unknown): ResumeCheckpointSave {
  return (text) => {
    const name = normalizeCharacterNameValue(text);
    // An empty name gives 0 without a call to the game.
    return name === '' ? 0 : Number(resume(name));
  };
}
