/*
 * Turns a run that has just ended into a record, stores it in IndexedDB, and reads the records
 * back for one build. Saving checks the version, builds the record and puts it under its id;
 * loading drops what is damaged or belongs elsewhere, completes the rest and sorts it. Both ways
 * share the same opening function, and both pass the run through `cleanRun`, since a stored record
 * may be older than the current code.
 */
import { type IDBPDatabase, openDB } from 'idb';
import { isPlainObject } from '../../config/plain-object';
import { isRuntimeVersion, type RuntimeVersion } from '../../config/runtime-version';
import { getStandInId } from '../../config/save-names';
import type { PlayerStats } from '../../view/hero/player-stats';
import type { RunRecord } from '../../view/hero/run-record';
import type { GameOverState, InventoryItem } from '../../view/interface/game-ui-state';
import { withDatabase } from '../settings/settings-database';
import { cleanRun, completeStoredRun } from './run-cleaning';
import type { RunSnapshotRecord, StoredInventoryEntry } from './run-snapshot';
import { cleanLowerText, cleanText, parseIntegerField } from './stored-values';

// What the client itself remembers of finished runs. The game's own score files say little about one.

const DATABASE_NAME = 'vrl-top-score-details-v1';
const STORE_NAME = 'details';
/**
 * Each name is both the index and the record field it reads. A name added here reaches no existing
 * database by itself: `upgrade` runs when the version number given to `openDB` is raised, and even
 * then it returns early once the store exists.
 */
const INDEX_NAMES = ['runtimeVersion', 'scoreKey', 'fallbackScoreKey', 'capturedAtMs'];

/** A run that has just ended. */
export interface FinishedRun
  extends Pick<GameOverState, 'deathMessage' | 'tombstoneLines' | 'testingMode' | 'postmortemReports'>,
    Omit<RunRecord, 'reachedLocations'> {
  /** Of an earlier save of the same run, which is replaced. */
  id?: string;
  runtimeVersion: RuntimeVersion;
  /** As the player typed it. */
  heroName: string;
  playerStats: PlayerStats;
  inventoryItems: readonly InventoryItem[];
}

/**
 * Being async, it turns the missing `indexedDB` into a rejected promise, not a direct throw. The
 * loader catches that rejection, while saving passes it on to its caller.
 */
export async function openTopScoreDetailsDatabase(): Promise<IDBPDatabase> {
  if (typeof indexedDB === 'undefined') throw new Error('IndexedDB is not available.');
  return openDB(DATABASE_NAME, 1, {
    upgrade(database) {
      if (database.objectStoreNames.contains(STORE_NAME)) return;
      const store = database.createObjectStore(STORE_NAME, { keyPath: 'id' });
      for (const name of INDEX_NAMES) store.createIndex(name, name);
    },
  });
}

/** Gives the record's id once it is stored for good; empty for a build that nobody knows. */
export async function saveRunSnapshot(run: FinishedRun): Promise<string> {
  // Checked at run time although the type promises it, so nothing is written under a version that
  // the loader could not ask for. The caller has to treat the empty string as "not stored".
  if (!isRuntimeVersion(run.runtimeVersion)) return '';
  const record = buildRunSnapshot(run, Date.now());
  // It also waits until the transaction is committed.
  await withDatabase(openTopScoreDetailsDatabase(), (database) => database.put(STORE_NAME, record));
  return record.id;
}

/** The latest first. */
export async function loadRunSnapshots(runtimeVersion: RuntimeVersion): Promise<RunSnapshotRecord[]> {
  // A database that can't be opened counts as an empty archive. A failure while reading the store
  // is not caught here and rejects.
  const opened = await openTopScoreDetailsDatabase().catch(() => null);
  if (!opened) return [];
  const stored: unknown[] = await withDatabase(Promise.resolve(opened), (database) =>
    database.getAll(STORE_NAME),
  );
  return stored
    .filter(isStoredRun)
    .filter((record) => record.runtimeVersion === runtimeVersion)
    .filter((record) => record.standInId === getStandInId(runtimeVersion))
    .map(completeStoredRun)
    .sort((one, other) => other.capturedAtMs - one.capturedAtMs);
}

/** A damaged record that says nothing of the hero any more is skipped: it must not cost the others. */
function isStoredRun(record: unknown): record is RunSnapshotRecord {
  // The later steps read `playerStats` without checking it again, so this filter has to come
  // first.
  return isPlainObject(record) && isPlainObject(record.playerStats);
}

// --- what is stored

function buildRunSnapshot(run: FinishedRun, capturedAtMs: number): RunSnapshotRecord {
  const { runtimeVersion, playerStats } = run;
  const points = parseIntegerField(playerStats.score);
  const turns = parseIntegerField(playerStats.time);
  // A hero named "Ann the Digger" with 120 points at turn 50 gets "ann the digger|120" here and
  // "ann the digger|120|50" as `scoreKey`. An unreadable number leaves its place empty but keeps
  // the bar before it.
  const fallbackScoreKey = `${cleanLowerText(playerStats.name)}|${points ?? ''}`;
  // The cleaned fields come first, and the rest is added from the raw run. A run that brings its
  // id keeps it, so `put` overwrites the earlier record; a blank id gets a new one.
  return {
    ...cleanRun(run),
    id: cleanText(run.id) || createRunSnapshotId(runtimeVersion, capturedAtMs),
    runtimeVersion,
    standInId: getStandInId(runtimeVersion),
    capturedAtMs,
    capturedAtIso: new Date(capturedAtMs).toISOString(),
    scoreKey: `${fallbackScoreKey}|${turns ?? ''}`,
    fallbackScoreKey,
    playerName: cleanText(playerStats.name),
    playMode: run.testingMode,
    points,
    turns,
    deathMessage: cleanText(run.deathMessage),
    attributes: buildSnapshotAttributes(playerStats),
    playerStats: { ...playerStats },
    inventory: run.inventoryItems.flatMap((item) => normalizeStoredInventoryEntry(item) ?? []),
  };
}

function createRunSnapshotId(runtimeVersion: RuntimeVersion, capturedAtMs: number): string {
  // Pages without a secure connection have no such ids.
  const random = globalThis.crypto?.randomUUID?.() ?? Math.random().toString(36).slice(2);
  // The time alone could repeat for two runs saved in the same millisecond; the random part tells
  // them apart.
  return `${runtimeVersion}:${capturedAtMs}:${random}`;
}

function buildSnapshotAttributes(stats: PlayerStats): Record<string, string> {
  // The keys are looked up as they are written here, such as "Dungeon level" or "Location", so
  // renaming one also cuts off records that are already stored.
  return {
    Strength: String(stats.strength),
    Dexterity: String(stats.dexterity),
    Constitution: String(stats.constitution),
    Intelligence: String(stats.intelligence),
    Wisdom: String(stats.wisdom),
    Charisma: String(stats.charisma),
    'Armor class': String(stats.armor),
    'Hit points': `${stats.hp}/${stats.maxHp}`,
    Power: `${stats.power}/${stats.maxPower}`,
    Level: String(stats.level),
    Experience: String(stats.experience),
    Gold: String(stats.gold),
    Alignment: cleanText(stats.alignment),
    Hunger: cleanText(stats.hunger),
    Encumbrance: cleanText(stats.encumbrance),
    Turn: String(stats.time),
    Score: String(stats.score),
    Dungeon: cleanText(stats.dungeon),
    'Dungeon level': String(stats.dlevel),
    Location: cleanText(stats.locationLabel),
  };
}

function normalizeStoredInventoryEntry(item: InventoryItem): StoredInventoryEntry | null {
  const text = cleanText(item.text);
  // The caller turns this null into an empty list inside `flatMap`, which removes the item from
  // the inventory.
  if (text === '') return null;
  const accelerator = cleanText(item.accelerator) || cleanText(item.originalAccelerator);
  // Optional fields are left out, not stored as undefined. `tileIndex` is compared with undefined
  // because 0 is a valid index and must be kept, whereas an empty `glyphChar` is dropped.
  return {
    text,
    isCategory: item.isCategory ?? false,
    ...(accelerator && { accelerator }),
    ...(item.glyphChar && { glyphChar: item.glyphChar }),
    ...(item.tileIndex !== undefined && { tileIndex: item.tileIndex }),
  };
}
