import type { RunSnapshotRecord } from '../run-snapshot';
import { cleanText, parseIntegerField } from '../stored-values';
import { epochSecondsToIso, formatNetHackDate } from './score-dates';
import { ACHIEVEMENT_LABELS, CONDUCT_LABELS, decodeHexFlagLabels, RUN_FLAG_LABELS } from './score-labels';

export type TopScoreSource = 'xlogfile' | 'record' | 'vrl-snapshot';

/** Where an entry was read. */
export interface TopScoreOrigin {
  source: TopScoreSource;
  sourceDbName: string;
  sourcePath: string;
  /** From 1. */
  sourceLine: number;
}

/** A finished game in the list of the best. A text that is not known is empty, a number null. */
export interface TopScoreEntry extends TopScoreOrigin {
  id: string;
  /** From 1; 0 until the list is complete, and for runs that take no place in it. */
  rank: number;
  points: number;
  version: string;
  /** The number of the dungeon's branch. */
  deathdnum: number | null;
  deathlev: number | null;
  maxlvl: number | null;
  hp: number | null;
  maxhp: number | null;
  deaths: number | null;
  /** Year, month and day. */
  deathdate: string;
  birthdate: string;
  uid: number | null;
  /** The game's abbreviations. */
  role: string;
  race: string;
  gender: string;
  align: string;
  name: string;
  death: string;
  whileHelpless: string;
  conductHex: string;
  conductLabels: string[];
  turns: number | null;
  achieveHex: string;
  achievementLabels: string[];
  realtimeSeconds: number | null;
  starttime: string;
  endtime: string;
  /** At the start of the game. */
  gender0: string;
  align0: string;
  flagsHex: string;
  flagLabels: string[];
  rawFields: Record<string, string>;
  rawLine: string;
  /** What the archive knows of the run. */
  detail?: RunSnapshotRecord;
}

/** Every source names its fields as the game's `xlogfile` does. */
export function buildTopScoreEntry(
  rawFields: Record<string, string>,
  rawLine: string,
  origin: TopScoreOrigin,
): TopScoreEntry {
  const text = (field: string) => cleanText(rawFields[field]);
  const integer = (field: string) => parseIntegerField(rawFields[field]);
  const { source, sourceDbName, sourcePath, sourceLine } = origin;
  return {
    ...origin,
    id: [source, sourceDbName, sourcePath, sourceLine].join(':'),
    rank: 0,
    points: integer('points') ?? 0,
    version: text('version'),
    deathdnum: integer('deathdnum'),
    deathlev: integer('deathlev'),
    maxlvl: integer('maxlvl'),
    hp: integer('hp'),
    maxhp: integer('maxhp'),
    deaths: integer('deaths'),
    deathdate: formatNetHackDate(text('deathdate')),
    birthdate: formatNetHackDate(text('birthdate')),
    uid: integer('uid'),
    role: text('role'),
    race: text('race'),
    gender: text('gender'),
    align: text('align'),
    // The game may have cut it inside a character.
    name: text('name').replace(/\ufffd+$/, ''),
    death: text('death'),
    whileHelpless: text('while'),
    conductHex: text('conduct'),
    conductLabels: decodeHexFlagLabels(text('conduct'), CONDUCT_LABELS),
    turns: integer('turns'),
    achieveHex: text('achieve'),
    achievementLabels: decodeHexFlagLabels(text('achieve'), ACHIEVEMENT_LABELS),
    realtimeSeconds: integer('realtime'),
    starttime: epochSecondsToIso(text('starttime')),
    endtime: epochSecondsToIso(text('endtime')),
    gender0: text('gender0'),
    align0: text('align0'),
    flagsHex: text('flags'),
    flagLabels: decodeHexFlagLabels(text('flags'), RUN_FLAG_LABELS),
    rawFields,
    rawLine,
  };
}
