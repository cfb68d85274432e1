import { DEFAULT_RUNTIME_VERSION, RUNTIME_VERSIONS, type RuntimeVersion } from '../../config/runtime-version';
import type { StartupCharacterPreferenceEntry } from '../settings/character-preferences';
import {
  ALIGNMENT_CHOICES,
  CHARACTER_CREATION_CONSTRAINTS,
  type CharacterCreationTable,
  GENDER_CHOICES,
} from './character-tables';
import { DEFAULT_PLAYER_NAME } from './player-name';

export interface CharacterSelection {
  role: string;
  race: string;
  gender: string;
  align: string;
}

/** What the create screen offers for a role and race, and what of it is chosen. */
export interface CharacterCreationChoices {
  roleOptions: string[];
  raceOptions: string[];
  genderOptions: string[];
  alignOptions: string[];
  selection: CharacterSelection;
}

export function getCharacterCreationTable(
  runtimeVersion: RuntimeVersion = DEFAULT_RUNTIME_VERSION,
): CharacterCreationTable {
  return (
    CHARACTER_CREATION_CONSTRAINTS[runtimeVersion] ?? CHARACTER_CREATION_CONSTRAINTS[DEFAULT_RUNTIME_VERSION]
  );
}

/** Races follow the role; genders and alignments follow both. What is not allowed gives way to the first choice. */
export function resolveCharacterCreationSelection(
  wanted: Partial<CharacterSelection>,
  runtimeVersion?: RuntimeVersion,
): CharacterCreationChoices {
  const table = getCharacterCreationTable(runtimeVersion);
  const role = matchChoiceIgnoringCase(wanted.role, table.roles);
  const ofRole = table.roleConstraints[role];
  const raceOptions = [...ofRole.races];
  const race = matchChoiceIgnoringCase(wanted.race, raceOptions);
  const ofRace = table.raceConstraints[race];
  const genderOptions = intersectChoiceLists(GENDER_CHOICES, ofRole.genders, ofRace.genders);
  const alignOptions = intersectChoiceLists(ALIGNMENT_CHOICES, ofRole.aligns, ofRace.aligns);
  return {
    roleOptions: [...table.roles],
    raceOptions,
    genderOptions,
    alignOptions,
    selection: {
      role,
      race,
      gender: matchChoiceIgnoringCase(wanted.gender, genderOptions),
      align: matchChoiceIgnoringCase(wanted.align, alignOptions),
    },
  };
}

export function resolveCharacterSelection(
  wanted: Partial<CharacterSelection>,
  runtimeVersion?: RuntimeVersion,
): CharacterSelection {
  return resolveCharacterCreationSelection(wanted, runtimeVersion).selection;
}

/** Each draw is even over what the earlier ones leave, so every role comes up as often as any other. */
export function rollRandomCharacter(runtimeVersion?: RuntimeVersion): CharacterSelection {
  const role = pickRandomRole(runtimeVersion);
  const { raceOptions } = resolveCharacterCreationSelection({ role }, runtimeVersion);
  const race = pickRandomChoice(raceOptions);
  const ofRace = resolveCharacterCreationSelection({ role, race }, runtimeVersion);
  const gender = pickRandomChoice(ofRace.genderOptions);
  const align = pickRandomChoice(ofRace.alignOptions);
  return { role, race, gender, align };
}

function pickRandomRole(runtimeVersion?: RuntimeVersion): string {
  return pickRandomChoice(getCharacterCreationTable(runtimeVersion).roles);
}

function matchChoiceIgnoringCase(value = '', options: readonly string[]): string {
  const wanted = value.trim().toLowerCase();
  return options.find((option) => option.toLowerCase() === wanted) ?? options[0];
}

/** An absent list allows everything. */
function intersectChoiceLists(
  base: readonly string[],
  ...others: (readonly string[] | undefined)[]
): string[] {
  return base.filter((choice) => others.every((list) => !list || list.includes(choice)));
}

function pickRandomChoice(choices: readonly string[]): string {
  return choices[Math.floor(Math.random() * choices.length)];
}

// What the player chose last, by build

export type CharacterPreferencesByRuntime = Record<RuntimeVersion, StartupCharacterPreferenceEntry>;

function createDefaultCharacterPreferences(runtimeVersion?: RuntimeVersion): StartupCharacterPreferenceEntry {
  const { role, race, gender, align } = resolveCharacterSelection({}, runtimeVersion);
  return {
    randomName: DEFAULT_PLAYER_NAME,
    createName: DEFAULT_PLAYER_NAME,
    createRole: role,
    createRace: race,
    createGender: gender,
    createAlign: align,
  };
}

export function createDefaultCharacterPreferencesByRuntime(): CharacterPreferencesByRuntime {
  return Object.fromEntries(
    RUNTIME_VERSIONS.map((version) => [version, createDefaultCharacterPreferences(version)]),
  ) as CharacterPreferencesByRuntime;
}

/** The player's wishes. They stay while another choice rules them out, and count again when it no longer does. */
export function getCreateSelection(entry: StartupCharacterPreferenceEntry): CharacterSelection {
  return {
    role: entry.createRole,
    race: entry.createRace,
    gender: entry.createGender,
    align: entry.createAlign,
  };
}

/** No screen opens without a name. What is in order stays the same record. */
export function fillInNamesOf(
  runtimeVersion: RuntimeVersion,
  preferences: CharacterPreferencesByRuntime,
): CharacterPreferencesByRuntime {
  const entry = preferences[runtimeVersion];
  if (entry.randomName && entry.createName) return preferences;
  const randomName = entry.randomName || DEFAULT_PLAYER_NAME;
  const createName = entry.createName || DEFAULT_PLAYER_NAME;
  return { ...preferences, [runtimeVersion]: { ...entry, randomName, createName } };
}
