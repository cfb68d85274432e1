/*
 * Keeps the player's uploaded tilesets in an IndexedDB store, one record per upload with the image
 * itself inside. Saving merges the input with what is stored under the same id, and loading passes
 * each record through a normaliser that repairs odd fields and drops records beyond repair. Each
 * operation opens the database through the same helper, so no connection is shared between calls.
 */
import type { IDBPDatabase } from 'idb';
import { isPlainObject } from '../../config/plain-object';
import { DEFAULT_TILE_SIZE } from '../../config/tilesets';
import { createTimeId, createUuid } from '../../config/unique-id';
import { openRecordDatabase, withDatabase } from './settings-database';

const STORE_NAME = 'tilesets';

/** A tile atlas that the player uploaded. */
export interface UserTilesetRecord {
  id: string;
  /** With the suffix " (user)". */
  label: string;
  /** Edge of a tile in pixels. */
  tileSize: number;
  tileLayoutVersion: UserTilesetLayoutVersion;
  /**
   * Name of the uploaded file, or the label with ".png" when none is known.
   */
  fileName: string;
  mimeType: string;
  blob: Blob;
  /** Milliseconds since 1970. */
  createdAt: number;
  updatedAt: number;
}

export type UserTilesetLayoutVersion = '3.6.7' | '5.0' | '3.4.3' | 'slashem';

/** What to store of an upload; what is left out stays as it was. */
export interface UserTilesetInput {
  /** Without one there will be a new record. */
  id?: string;
  /**
   * Trimmed before storing and refused when blank. The suffix is not added here.
   */
  label: string;
  /**
   * Stored as given; whole numbers from 1 up are enforced on loading only.
   */
  tileSize: number;
  tileLayoutVersion?: UserTilesetLayoutVersion;
  file: Blob;
}

export function openUserTilesetDatabase(): Promise<IDBPDatabase> {
  return openRecordDatabase('vrl-user-tilesets', STORE_NAME);
}

export async function loadUserTilesets(): Promise<UserTilesetRecord[]> {
  const stored = await withDatabase(openUserTilesetDatabase(), (database) => database.getAll(STORE_NAME));
  // A null from the normaliser turns into an empty list, which flatMap drops.
  const records = stored.flatMap((record) => normalizeUserTilesetRecord(record) ?? []);
  // The store returns records in key order, so they are sorted by label here, ignoring case and
  // accents.
  return records.sort((one, other) =>
    one.label.localeCompare(other.label, undefined, { sensitivity: 'base' }),
  );
}

/** Gives the record as it was stored. */
export async function saveUserTileset(input: UserTilesetInput): Promise<UserTilesetRecord> {
  const label = input.label.trim();
  if (!label) throw new Error('Tileset name is required.');
  // A blank id counts as none. The time-based id is used only when no UUID can be made.
  const id = input.id?.trim() || (createUuid() ?? `tileset-${createTimeId()}`);
  return withDatabase(openUserTilesetDatabase(), async (database) => {
    // Reading and writing share one transaction, so no other save can slip in between. IndexedDB
    // commits a transaction that has no request pending, so nothing unrelated may be awaited
    // before the put.
    const transaction = database.transaction(STORE_NAME, 'readwrite');
    const existing = normalizeUserTilesetRecord(await transaction.store.get(id));
    const now = Date.now();
    // A plain Blob has no name, so a stored "Dungeon.PNG" stays; a new unnamed upload called
    // "Mine" becomes "Mine.png". The creation time survives changes.
    const record: UserTilesetRecord = {
      id,
      label,
      tileSize: input.tileSize,
      tileLayoutVersion: normalizeUserTilesetLayoutVersion(
        input.tileLayoutVersion ?? existing?.tileLayoutVersion,
      ),
      fileName: readFileName(input.file) || existing?.fileName || `${label}.png`,
      mimeType: input.file.type || 'application/octet-stream',
      blob: input.file,
      createdAt: existing?.createdAt ?? now,
      updatedAt: now,
    };
    // Waits for the commit as well as the put, so the record is returned only once it is really
    // stored.
    await Promise.all([transaction.store.put(record), transaction.done]);
    return record;
  });
}

function readFileName(file: Blob): string {
  return file instanceof File ? file.name.trim() : '';
}

export async function deleteUserTileset(id: string): Promise<void> {
  // Deleting an id that isn't there succeeds without effect.
  await withDatabase(openUserTilesetDatabase(), (database) => database.delete(STORE_NAME, id));
}

export function normalizeUserTilesetLayoutVersion(value: unknown): UserTilesetLayoutVersion {
  // Anything unknown, including undefined, becomes 3.6.7.
  return value === 'slashem' || value === '5.0' || value === '3.4.3' ? value : '3.6.7';
}

/** Null for a record without a key or without its image. */
function normalizeUserTilesetRecord(value: unknown): UserTilesetRecord | null {
  if (!isPlainObject(value) || !(value.blob instanceof Blob)) return null;
  const id = readText(value.id);
  if (id === '') return null;
  const label = readText(value.label) || id;
  const now = Date.now();
  // Tile sizes are cut to whole numbers of at least 1: 16.9 gives 16 and -3 gives 1.
  return {
    id,
    label,
    tileSize: Math.max(1, Math.trunc(readNumber(value.tileSize, DEFAULT_TILE_SIZE))),
    tileLayoutVersion: normalizeUserTilesetLayoutVersion(value.tileLayoutVersion),
    fileName: readText(value.fileName) || `${label}.png`,
    mimeType: readText(value.mimeType) || value.blob.type || 'application/octet-stream',
    blob: value.blob,
    createdAt: readNumber(value.createdAt, now),
    updatedAt: readNumber(value.updatedAt, now),
  };
}

function readText(value: unknown): string {
  return typeof value === 'string' ? value.trim() : '';
}

function readNumber(value: unknown, fallback: number): number {
  // NaN and infinities are numbers to typeof, hence the second check.
  return typeof value === 'number' && Number.isFinite(value) ? value : fallback;
}
