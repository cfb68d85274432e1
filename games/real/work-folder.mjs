import { mkdir, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

const FOLDER = fileURLToPath(new URL('../../.cache/making/', import.meta.url));
/** More than any file that is made there, in bytes. */
const LARGEST_FILE = 8 * 2 ** 20;

/** Works in an empty folder that is there only for this; whoever was interrupted left his files in it. */
export async function inWorkFolder(name, work) {
  const folder = join(FOLDER, name);
  await rm(folder, { recursive: true, force: true });
  await mkdir(folder, { recursive: true });
  try {
    return await work(folder);
  } catch (error) {
    // On a full disk a compiler can't even complain. Then this fails, too, and with the true reason.
    await writeFile(join(folder, 'room'), Buffer.alloc(LARGEST_FILE));
    throw error;
  } finally {
    // After a failure threads may still be writing there, and the failure is what matters.
    await rm(folder, { recursive: true, force: true }).catch(() => {});
  }
}
