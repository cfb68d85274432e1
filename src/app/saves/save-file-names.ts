export type SaveCategory = 'manual' | 'autosave';

/** What lies beside the saves, by lower-cased name. */
const OTHER_FILE_NAMES: ReadonlySet<string> = new Set([
  'record',
  'logfile',
  'xlogfile',
  'nhdat',
  'sysconf',
  'perm',
  'timestamp',
  '.keep',
  'save',
  'tmp',
  'home',
  'dev',
  'proc',
]);

const BONES_FILE = /^bon\d?[a-z].*\.|\.bn$/;
const NUMBERED_LOCK_FILE = /^[a-z]lock\.\d+$/;
const LOCK_FILE = /^[a-z]?lock$|[._]lock$/;
/** Written when the game could not store a save as it should. */
const EMERGENCY_SAVE_ENDING = /\.e(?:\.[a-z0-9]+)?$/i;
const LEVEL_ENDING = /\.\d+$/;

/** One file a level of the dungeon, as the game leaves them behind when it is interrupted. */
export function isNumberedLevelFileName(fileName: string): boolean {
  return LEVEL_ENDING.test(fileName);
}

export function classifySaveFileCategory(fileName: string): SaveCategory {
  return EMERGENCY_SAVE_ENDING.test(fileName) || LEVEL_ENDING.test(fileName) ? 'autosave' : 'manual';
}

/** Files of a hero begin with the number of the player's account, which is 0 here; so the name may be anything. */
export function belongsToHero(fileName: string): boolean {
  return /^\d/.test(fileName);
}

export function isSaveFileName(fileName: string): boolean {
  const name = fileName.toLowerCase();
  if (name === '' || OTHER_FILE_NAMES.has(name) || BONES_FILE.test(name)) return false;
  if (belongsToHero(name)) return true;
  return !name.includes('level') && !NUMBERED_LOCK_FILE.test(name) && !LOCK_FILE.test(name);
}

/** "0Hero", "1000Hero" and "0Hero.3" are all of Hero; after a 0 the digits belong to the name. */
export function saveNameFromFileName(fileName: string, category: SaveCategory): string {
  const name = fileName.startsWith('0') ? fileName.slice(1) : fileName.replace(/^\d+/, '');
  return saveDisplayNameFromFileName(name, category);
}

export function saveDisplayNameFromFileName(name: string, category: SaveCategory): string {
  return category === 'manual' ? name : name.replace(EMERGENCY_SAVE_ENDING, '').replace(LEVEL_ENDING, '');
}
