import {
  heroFileOf,
  isBonesFileName,
  isCheckpointLevelFileName,
  isLockFileName,
  isReservedRootFileName,
  isScoreFileName,
} from '../../config/save-names';

export type SaveCategory = 'manual' | 'autosave';

const NUMBERED_LOCK_FILE = /^[a-z]lock\.\d+$/;
/** Written when the game could not store a save as it should. */
const EMERGENCY_SAVE_ENDING = /\.e(?:\.[a-z0-9]+)?$/i;
const LEVEL_ENDING = /\.\d+$/;

export function classifySaveFileCategory(fileName: string): SaveCategory {
  return EMERGENCY_SAVE_ENDING.test(fileName) || isCheckpointLevelFileName(fileName) ? 'autosave' : 'manual';
}

export function isSaveFileName(fileName: string): boolean {
  const name = fileName.toLowerCase();
  if (name === '' || isReservedRootFileName(name) || isScoreFileName(name) || isBonesFileName(name))
    return false;
  if (heroFileOf(name) !== '') return true;
  return !name.includes('level') && !NUMBERED_LOCK_FILE.test(name) && !isLockFileName(name);
}

/** "0Hero", "1000Hero" and "0Hero.3" are all of Hero; after a 0 the digits belong to the name. */
export function saveNameFromFileName(fileName: string, category: SaveCategory): string {
  const name = fileName.startsWith('0') ? fileName.slice(1) : fileName.replace(/^\d+/, '');
  return saveDisplayNameFromFileName(name, category);
}

function saveDisplayNameFromFileName(name: string, category: SaveCategory): string {
  return category === 'manual' ? name : name.replace(EMERGENCY_SAVE_ENDING, '').replace(LEVEL_ENDING, '');
}
