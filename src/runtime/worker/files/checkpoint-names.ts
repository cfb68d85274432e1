import { getHeroFile, isCheckpointLevelFileName } from '../../../config/save-names';
import { normalizeCharacterNameValue } from '../game/runtime-options';

// The names of the files that an interrupted game leaves behind, and the questions that the game asks about
// them at its next start.

/** The name of the lock that a character's game takes; its level files are named after it. */
export function buildCheckpointLockBaseName(name: unknown): string {
  const normalized = normalizeCharacterNameValue(name);
  return normalized === '' ? '' : getHeroFile(normalized);
}

/** What the game calls its locks when it limits the number of players: "alock" to "zlock". */
export function getTemporaryRuntimeLockBaseNames(): string[] {
  return [...'abcdefghijklmnopqrstuvwxyz'].map((letter) => `${letter}lock`);
}

/** The names that a saved game of this lock may have; the game would restore it before any checkpoint. */
export function getRecoverableSaveArtifactNames(lockBaseName: string): string[] {
  return lockBaseName === '' ? [] : ['', '.e', '.e;1', '.gz', '.Z'].map((ending) => lockBaseName + ending);
}

/** A lock's level files: the name itself, a dot and the level number. */
export function isSaveShardOf(lockBaseName: string, fileName: string): boolean {
  return isCheckpointLevelFileName(fileName) && fileName.slice(0, fileName.lastIndexOf('.')) === lockBaseName;
}

export function joinRuntimeFsPath(directory: string, name: string): string {
  return `${directory.replace(/\/+$/, '')}/${name}`;
}

const INTERRUPTED_GAME_PHRASES = [
  'there is already a game in progress under your name',
  'there are files from a game in progress under your name',
];

function normalizeQuestion(question: unknown): string {
  return typeof question === 'string' ? question.trim().toLowerCase() : '';
}

function isAboutInterruptedGame(text: string): boolean {
  return INTERRUPTED_GAME_PHRASES.some((phrase) => text.includes(phrase));
}

export function isDestroyOldGameQuestion(question: unknown): boolean {
  const text = normalizeQuestion(question);
  return isAboutInterruptedGame(text) && text.includes('destroy old game');
}

export function isRecoverInterruptedGameQuestion(question: unknown): boolean {
  const text = normalizeQuestion(question);
  return (isAboutInterruptedGame(text) || text.includes('old game in progress')) && text.includes('recover');
}

/** "5.0" prints the question and reads the answer from its standard input. */
export function isRawRecoverPrompt(line: unknown): boolean {
  const text = normalizeQuestion(line);
  return isAboutInterruptedGame(text) && text.includes('do what');
}
