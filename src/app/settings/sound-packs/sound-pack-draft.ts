/*
 * Holds the edits of a sound pack as plain functions that take a draft and return a new one.
 * Changes to entries go through one helper, which lists the entries of a sound, changes the list
 * and builds the slot again. Files are kept beside the pack in a map, by sound and variation,
 * until saving takes both.
 */
import type { SoundEffectKey } from '../../../sounds/sound-effects';
import { BASE_VARIATION_ID, buildSoundFilePath, pendingSoundFileKey } from '../../../sounds/sound-file-paths';
import { findPendingSoundFile, type PendingSoundFileChanges } from '../../../sounds/sound-pack-archive';
import {
  buildSoundSlotFromEntries,
  cloneSoundPackRecord,
  createSoundVariationId,
  listSoundSlotEntries,
  resolveBuiltinSoundPath,
  type SoundEntry,
  type SoundPackRecord,
  type SoundVariation,
} from '../../../sounds/sound-pack-records';

/** A pack while it is being edited. Nothing of it is stored until it is saved. */
export interface SoundPackDraft {
  pack: SoundPackRecord;
  /**
   * A Blob is a file to be stored, null a return to the built-in sound; a missing key means no
   * change.
   */
  changes: PendingSoundFileChanges;
  isDirty: boolean;
}

export function createDraft(pack: SoundPackRecord): SoundPackDraft {
  return { pack: cloneSoundPackRecord(pack), changes: new Map(), isDirty: false };
}

export function renamePack({ pack, changes }: SoundPackDraft, name: string): SoundPackDraft {
  return { pack: { ...pack, name }, changes, isDirty: true };
}

function changeEntries(
  { pack, changes }: SoundPackDraft,
  key: SoundEffectKey,
  change: (entries: SoundVariation[]) => SoundVariation[],
): SoundPackDraft {
  const slot = pack.sounds[key];
  const changed = buildSoundSlotFromEntries(key, change(listSoundSlotEntries(slot)), slot);
  return { pack: { ...pack, sounds: { ...pack.sounds, [key]: changed } }, changes, isDirty: true };
}

export function changeEntry(
  draft: SoundPackDraft,
  { key, id }: SoundVariation,
  change: Partial<SoundEntry>,
): SoundPackDraft {
  return changeEntries(draft, key, (entries) =>
    entries.map((entry) => (entry.id === id ? { ...entry, ...change } : entry)),
  );
}

/** It begins as a copy of the base; saving gives it a file of its own. */
export function addVariation(draft: SoundPackDraft, key: SoundEffectKey): SoundPackDraft {
  const added = changeEntries(draft, key, (entries) => [
    ...entries,
    { ...entries[0], id: createSoundVariationId(key) },
  ]);
  // The copied fields do not lead to a base file that is still unsaved, so that file is entered
  // under the new id too. The new variation was appended, hence the last one is taken.
  const { variations } = added.pack.sounds[key];
  const file = findPendingSoundFile(draft.changes, key, BASE_VARIATION_ID);
  return file ? setFile(added, variations[variations.length - 1], file) : added;
}

export function removeVariation(draft: SoundPackDraft, { key, id }: SoundVariation): SoundPackDraft {
  // The map is copied because the given draft still holds the old one. The pending file goes too,
  // or it would outlive its variation.
  const changes = new Map(draft.changes);
  changes.delete(pendingSoundFileKey(key, id));
  return changeEntries({ ...draft, changes }, key, (entries) => entries.filter((entry) => entry.id !== id));
}

export function chooseFile(draft: SoundPackDraft, entry: SoundVariation, file: File): SoundPackDraft {
  const { key, id } = entry;
  // A file can come without a name or a type; the entry then keeps what it had.
  const fileName = file.name || entry.fileName;
  const changed = changeEntry(draft, entry, {
    fileName,
    mimeType: file.type || entry.mimeType,
    path: buildSoundFilePath(draft.pack.name, key, fileName, id),
    source: 'user',
  });
  return setFile(changed, entry, file);
}

/** Back to what the client brings. */
export function resetEntry(
  draft: SoundPackDraft,
  entry: SoundVariation,
  defaultEntry: SoundEntry | undefined,
): SoundPackDraft {
  // The default pack's entry comes first, then the built-in path. With neither, the sound is
  // switched off and its path is empty. Volume and attribution stay as the player set them.
  const builtinPath = resolveBuiltinSoundPath(entry.key);
  const changed = changeEntry(draft, entry, {
    enabled: defaultEntry?.enabled ?? builtinPath !== null,
    fileName: defaultEntry?.fileName ?? '',
    mimeType: defaultEntry?.mimeType ?? 'audio/ogg',
    path: defaultEntry?.path ?? builtinPath ?? '',
    source: 'builtin',
  });
  // Null is entered instead of deleting the key, since a missing key would mean that the file
  // stays as it is.
  return setFile(changed, entry, null);
}

/**
 * Leaves isDirty alone; the callers pass a draft that is already marked.
 */
function setFile(draft: SoundPackDraft, { key, id }: SoundVariation, file: Blob | null): SoundPackDraft {
  return { ...draft, changes: new Map(draft.changes).set(pendingSoundFileKey(key, id), file) };
}
