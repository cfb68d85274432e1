/*
 * Words the identity, place and end of a run from a top-score entry, so that separate views say
 * the same. The snapshot's attributes are preferred for the place and the depth, and the numbers
 * of the score line step in when those are empty. Codes for role, race, gender and alignment pass
 * through lookup tables that leave unknown codes readable. All functions are pure and accept an
 * entry without `detail`.
 */
import {
  createEmptyRunTelemetrySnapshot,
  type RunTelemetrySnapshot,
} from '../../../view/hero/run-telemetry-snapshot';
import { capitalizeRunTelemetryLabel } from '../../../view/hero/run-telemetry-texts';
import { formatCount, hasDisplayValue } from './score-texts';
import type { TopScoreEntry } from './top-score-entry';

// Who the hero was, where the run ended and how: the same words in the list and on the run's own page.

const ROLE_ABBREVIATIONS: Readonly<Record<string, string>> = {
  Arc: 'Archeologist',
  Bar: 'Barbarian',
  Cav: 'Caveman',
  Fla: 'Flame Mage',
  Hea: 'Healer',
  Ice: 'Ice Mage',
  Kni: 'Knight',
  Mon: 'Monk',
  Nec: 'Necromancer',
  Pri: 'Priest',
  Ran: 'Ranger',
  Rog: 'Rogue',
  Sam: 'Samurai',
  Tou: 'Tourist',
  Und: 'Undead Slayer',
  Val: 'Valkyrie',
  Wiz: 'Wizard',
  Yeo: 'Yeoman',
};

const RACE_ABBREVIATIONS: Readonly<Record<string, string>> = {
  Dop: 'Doppelganger',
  Dro: 'Drow',
  Dwa: 'Dwarf',
  Elf: 'Elf',
  Gno: 'Gnome',
  Hob: 'Hobbit',
  Hum: 'Human',
  Lyc: 'Lycanthrope',
  Orc: 'Orc',
  Vam: 'Vampire',
};

/**
 * Long and one-letter codes are both accepted.
 */
const GENDER_ABBREVIATIONS: Readonly<Record<string, string>> = {
  Fem: 'Female',
  F: 'Female',
  Mal: 'Male',
  M: 'Male',
};

export const ALIGNMENT_ABBREVIATIONS: Readonly<Record<string, string>> = {
  Cha: 'Chaotic',
  Law: 'Lawful',
  Neu: 'Neutral',
  Unc: 'Unaligned',
};

/**
 * Kept as a constant because `describeTopScoreEnding` compares against it to learn that no place
 * is known.
 */
const UNKNOWN_DEPTH = 'Unknown depth';

/** The status value of that name; empty for a run that the archive doesn't hold. */
export function getSnapshotAttribute(entry: TopScoreEntry, key: string): string {
  // Trimming turns a value of blanks into an empty string, so callers can chain fallbacks with
  // `||`.
  return entry.detail?.attributes[key]?.trim() ?? '';
}

export function getTopScoreTelemetry(entry: TopScoreEntry): RunTelemetrySnapshot {
  // The empty snapshot lets callers read its lists without asking whether the run was archived.
  return entry.detail?.telemetry ?? createEmptyRunTelemetrySnapshot();
}

export function expandAbbreviation(table: Readonly<Record<string, string>>, code: string): string {
  // The lookup is case-sensitive. " Val " becomes "Valkyrie" in the role table, and a code that is
  // not listed comes back trimmed but otherwise unchanged.
  return table[code.trim()] ?? code.trim();
}

/** The game cuts long names in its score lines. */
export function getTopScoreHeroName({ detail, name }: TopScoreEntry): string {
  return detail?.heroName || name.trim() || 'Unknown hero';
}

export function formatTopScoreArchetype({ role, race, gender, align }: TopScoreEntry): string {
  const parts = [
    expandAbbreviation(ROLE_ABBREVIATIONS, role),
    expandAbbreviation(RACE_ABBREVIATIONS, race),
    expandAbbreviation(GENDER_ABBREVIATIONS, gender),
    expandAbbreviation(ALIGNMENT_ABBREVIATIONS, align),
  ];
  // Empty codes leave no stray separator: "Val", "", "Fem" and "Neu" give "Valkyrie / Female /
  // Neutral".
  return parts.filter(Boolean).join(' / ') || 'Unclassified adventurer';
}

export function describeTopScoreLocation(entry: TopScoreEntry): string {
  const location = getSnapshotAttribute(entry, 'Location');
  const dungeon = getSnapshotAttribute(entry, 'Dungeon');
  const level = getSnapshotAttribute(entry, 'Dungeon level');
  // The most telling attribute wins: a full location, then the dungeon with its level if there is
  // one, then the level alone.
  if (location) return location;
  if (dungeon) return `${dungeon} ${level}`.trim();
  if (level) return `Depth ${level}`;

  const { deathlev, maxlvl, deathdnum } = entry;
  // Both numbers are named only when they differ, so a death on 3 after reaching 10 reads "Depth 3
  // / deepest 10". The tests are against null, which lets a depth of 0 count as known.
  if (deathlev !== null && maxlvl !== null && deathlev !== maxlvl) {
    return `Depth ${deathlev} / deepest ${maxlvl}`;
  }
  const depth = maxlvl ?? deathlev;
  if (depth !== null) return `Depth ${depth}`;
  return deathdnum === null ? UNKNOWN_DEPTH : `Dungeon ${deathdnum}`;
}

export function describeTopScoreEnding(entry: TopScoreEntry): string {
  const death = capitalizeRunTelemetryLabel(entry.death.trim());
  const location = describeTopScoreLocation(entry);
  // An unknown place is left out of the sentence, which otherwise would end in "in Unknown depth."
  if (location === UNKNOWN_DEPTH) return death || 'A recorded expedition.';
  return death ? `${death} in ${location}.` : `Recorded in ${location}.`;
}

export function formatTopScoreDepth(entry: TopScoreEntry): string {
  const level = getSnapshotAttribute(entry, 'Dungeon level');
  if (level) return level;
  // The formatted texts are compared, so 3 and 10 give "3 / 10" and twice 10 gives just "10". With
  // no deepest level the last one is returned even if it says nothing, and the card filter can
  // drop it.
  const [last, deepest] = [formatCount(entry.deathlev), formatCount(entry.maxlvl)];
  if (!hasDisplayValue(deepest)) return last;
  return hasDisplayValue(last) && last !== deepest ? `${last} / ${deepest}` : deepest;
}

/** As the best source has it. */
export function getTopScoreEndText({ endtime, deathdate, detail }: TopScoreEntry): string {
  return endtime || deathdate || detail?.capturedAtIso || '';
}
