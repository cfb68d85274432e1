import { accessSync, constants, existsSync, statfsSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';

const FULL_DISK = 'The disk is full: the client needs 1.2 GB. Make room, then start again.';
/** The packages and what npm keeps of them; all that is made with them. */
const PACKAGES_SPACE = 1.1e9;
const MADE_SPACE = 0.1e9;

const nameLockedFolder = (folder) =>
  `You may not write to ${folder}: make it yours, or copy the client to your own folder.`;

/** What a machine may lack, by the words in which programs complain of it, and what helps. */
const SHORTAGES = [
  [/ENOSPC|no space left|EDQUOT|quota exceeded/i, () => FULL_DISK],
  [
    /SIGKILL|out of memory|could not allocate memory|ENOMEM/i,
    () => 'The memory did not suffice: up to 2 GB are needed. Close other programs, then start again.',
  ],
  [
    /root-owned files.*?(sudo chown [^\n]+)/s,
    ([, cure]) =>
      `npm once ran as root, and may not write to its own folder any more. Enter this, then start again: ${cure}`,
  ],
  [/(?:EACCES|EPERM|EROFS): [^,]+, \w+ '([^']+)'/, ([, path]) => nameLockedFolder(dirname(path))],
];

/** One sentence for a failure of which the machine is the reason; else null. */
export function nameShortage(failure) {
  for (const [words, describe] of SHORTAGES) {
    const found = words.exec(failure);
    if (found) return describe(found);
  }
  return null;
}

/** Fails with one sentence where something is to be made and can't be: most programs would find many words, or none. */
export function checkFolder(folder) {
  try {
    accessSync(folder, constants.W_OK);
  } catch {
    throw new Error(nameLockedFolder(resolve(folder)));
  }
  const needed = existsSync(join(folder, 'node_modules')) ? MADE_SPACE : PACKAGES_SPACE + MADE_SPACE;
  const { bavail, blocks, bsize } = statfsSync(folder);
  // Some folders of other machines don't tell.
  if (blocks > 0 && bavail * bsize < needed) throw new Error(FULL_DISK);
}
