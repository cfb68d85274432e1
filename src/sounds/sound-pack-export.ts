/*
 * Turns a pack into a ZIP blob, taking each sound from the unsaved changes first and from the
 * stored files otherwise. The stored blobs are read in one go beforehand, so the archive builder
 * can ask for each entry without waiting.
 */
import { collapseText } from './sound-effects';
import {
  buildSoundPackArchive,
  findPendingSoundFile,
  type PendingSoundFileChanges,
} from './sound-pack-archive';
import {
  listSoundSlotEntries,
  normalizeSoundPackRecord,
  type SoundPackRecord,
  type SoundVariation,
} from './sound-pack-records';
import { readUserSoundBlobs } from './sound-pack-store';

/** The pack as it is being edited, with files that aren't saved yet. */
export async function exportSoundPackArchive(
  pack: SoundPackRecord,
  pendingChanges: PendingSoundFileChanges = new Map(),
): Promise<Blob> {
  const edited = normalizeSoundPackRecord(pack);
  if (!edited) throw new Error('Sound pack data is invalid.');
  const getChange = ({ key, id }: SoundVariation) => findPendingSoundFile(pendingChanges, key, id);
  const entries = Object.values(edited.sounds).flatMap(listSoundSlotEntries);
  // Undefined means that nothing is pending for the entry. Only then is its stored file needed.
  const stored = entries.filter((entry) => entry.source === 'user' && getChange(entry) === undefined);
  const blobs = await readUserSoundBlobs(stored.map(({ path }) => path));
  const archive = await buildSoundPackArchive(edited, (entry) => {
    const change = getChange(entry);
    if (change !== undefined) return change;
    // Null tells the builder that there is no file for this entry.
    return entry.source === 'user' ? (blobs.get(collapseText(entry.path)) ?? null) : null;
  });
  return new Blob([archive], { type: 'application/zip' });
}
