import type { IDBPDatabase } from 'idb';
import { DEFAULT_TILE_SIZE } from '../../config/tilesets';
import { isPlainObject } from '../../i18n/merge-locale-overlay';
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
  fileName: string;
  mimeType: string;
  blob: Blob;
  /** Milliseconds since 1970. */
  createdAt: number;
  updatedAt: number;
}

export type UserTilesetLayoutVersion = '3.6.7' | '5.0' | '3.4.3' | 'slashem';

export function openUserTilesetDatabase(): Promise<IDBPDatabase> {
  return openRecordDatabase('vrl-user-tilesets', STORE_NAME);
}

export async function loadUserTilesets(): Promise<UserTilesetRecord[]> {
  const stored = await withDatabase(openUserTilesetDatabase(), (database) => database.getAll(STORE_NAME));
  const records = stored.flatMap((record) => normalizeUserTilesetRecord(record) ?? []);
  return records.sort((one, other) =>
    one.label.localeCompare(other.label, undefined, { sensitivity: 'base' }),
  );
}

export function normalizeUserTilesetLayoutVersion(value: unknown): UserTilesetLayoutVersion {
  return value === 'slashem' || value === '5.0' || value === '3.4.3' ? value : '3.6.7';
}

/** Null for a record without a key or without its image. */
export function normalizeUserTilesetRecord(value: unknown): UserTilesetRecord | null {
  if (!isPlainObject(value) || !(value.blob instanceof Blob)) return null;
  const id = readText(value.id);
  if (id === '') return null;
  const label = readText(value.label) || id;
  const now = Date.now();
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
  return typeof value === 'number' && Number.isFinite(value) ? value : fallback;
}
