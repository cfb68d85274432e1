import { isPlainObject } from '../../config/plain-object';
import type { RuntimeVersion } from '../../config/runtime-version';
import { getRealSaveDirectoryPath, getSaveDirectoryPath, getStandInId } from '../../config/save-names';
import { changeStoredFiles, toPersistedFileBytes } from '../../runtime/worker/files/stored-files';
import { readGameFiles, type StoredGameFile } from './game-file-databases';

/** How the small dungeon's files begin, whatever their format was: no file of the real games does. */
const FILE_STARTS: Readonly<Partial<Record<RuntimeVersion, readonly string[]>>> = {
  '3.6.7': ['4 0', '6 0'],
  slashem: ['4 4', '6 4'],
};

/**
 * Earlier releases stored the heroes of a small dungeon among those of the game for which it stands in. It gets them
 * back. It is idempotent, and so may be interrupted.
 */
export async function fetchStandInHeroes(version: RuntimeVersion): Promise<void> {
  if (!getStandInId(version)) return;
  const [from, to] = [getRealSaveDirectoryPath(version), getSaveDirectoryPath(version)];
  const files = (await readGameFiles(from)).filter(({ record }) => {
    return FILE_STARTS[version]?.includes(toPersistedFileBytes(record)?.slice(0, 2).join(' ') ?? '');
  });
  if (files.length === 0) return;
  const present = await readGameFiles(to);
  const newer = files.filter(
    (file) => !present.some(({ key, record }) => key === file.key && isAsNew(record, file)),
  );
  await changeStoredFiles(to, (store) =>
    Promise.all(newer.map(({ key, record }) => store.put(record, key as string))),
  );
  await changeStoredFiles(from, (store) => Promise.all(files.map(({ key }) => store.delete(key as string))));
}

function isAsNew(present: unknown, { record }: StoredGameFile): boolean {
  return (
    isPlainObject(present) && isPlainObject(record) && Number(present.timestamp) >= Number(record.timestamp)
  );
}
