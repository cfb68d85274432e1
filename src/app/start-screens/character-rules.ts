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
  const role = matchChoiceIgnoringCase(wanted.role, table.roles, table.roles[0] ?? '');
  const ofRole = table.roleConstraints[role];
  const raceOptions = [...(ofRole?.races ?? [])];
  const race = matchChoiceIgnoringCase(wanted.race, raceOptions, raceOptions[0] ?? '');
  const ofRace = table.raceConstraints[race];

  const genderOptions = intersectChoiceLists(
    GENDER_CHOICES,
    ofRole?.genders ?? GENDER_CHOICES,
    ofRace?.genders ?? GENDER_CHOICES,
  );
  const alignOptions = intersectChoiceLists(
    ALIGNMENT_CHOICES,
    ofRole?.aligns ?? ALIGNMENT_CHOICES,
    ofRace?.aligns ?? ALIGNMENT_CHOICES,
  );
  return {
    roleOptions: [...table.roles],
    raceOptions,
    genderOptions,
    alignOptions,
    selection: {
      role,
      race,
      gender: matchChoiceIgnoringCase(wanted.gender, genderOptions, genderOptions[0] ?? ''),
      align: matchChoiceIgnoringCase(wanted.align, alignOptions, alignOptions[0] ?? ''),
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
  const ofRole = resolveCharacterCreationSelection({ role }, runtimeVersion);
  const race = pickRandomChoice(ofRole.raceOptions, ofRole.selection.race);
  const ofRace = resolveCharacterCreationSelection({ role, race }, runtimeVersion);
  const gender = pickRandomChoice(ofRace.genderOptions, ofRace.selection.gender);
  const align = pickRandomChoice(ofRace.alignOptions, ofRace.selection.align);
  return resolveCharacterSelection({ role, race, gender, align }, runtimeVersion);
}

function pickRandomRole(runtimeVersion?: RuntimeVersion): string {
  const { roles } = getCharacterCreationTable(runtimeVersion);
  return pickRandomChoice(roles, roles[0] ?? '');
}

function matchChoiceIgnoringCase(
  value: string | null | undefined,
  options: readonly string[],
  fallback: string,
): string {
  const wanted = (value ?? '').trim().toLowerCase();
  return options.find((option) => option.toLowerCase() === wanted) ?? fallback;
}

function intersectChoiceLists(base: readonly string[], ...others: readonly (readonly string[])[]): string[] {
  return base.filter((choice) => others.every((list) => list.includes(choice)));
}

function pickRandomChoice<Choice>(choices: readonly Choice[], fallback: Choice): Choice {
  return choices[Math.floor(Math.random() * choices.length)] ?? fallback;
}

// What the player chose last, by build

export type CharacterPreferencesByRuntime = Record<RuntimeVersion, StartupCharacterPreferenceEntry>;

function createDefaultCharacterPreferences(runtimeVersion?: RuntimeVersion): StartupCharacterPreferenceEntry {
  return {
    randomName: DEFAULT_PLAYER_NAME,
    createName: DEFAULT_PLAYER_NAME,
    ...toPreferenceFields(resolveCharacterSelection({}, runtimeVersion)),
  };
}

export function createDefaultCharacterPreferencesByRuntime(): CharacterPreferencesByRuntime {
  return Object.fromEntries(
    RUNTIME_VERSIONS.map((version) => [version, createDefaultCharacterPreferences(version)]),
  ) as CharacterPreferencesByRuntime;
}

function areCharacterPreferencesEqual(
  first: StartupCharacterPreferenceEntry | null | undefined,
  second: StartupCharacterPreferenceEntry,
): boolean {
  if (!first) return false;
  const fields = Object.keys(second) as (keyof StartupCharacterPreferenceEntry)[];
  return fields.every((field) => first[field] === second[field]);
}

export function getCreateSelection(entry: StartupCharacterPreferenceEntry): CharacterSelection {
  return {
    role: entry.createRole,
    race: entry.createRace,
    gender: entry.createGender,
    align: entry.createAlign,
  };
}

function toPreferenceFields(
  selection: CharacterSelection,
): Omit<StartupCharacterPreferenceEntry, 'randomName' | 'createName'> {
  return {
    createRole: selection.role,
    createRace: selection.race,
    createGender: selection.gender,
    createAlign: selection.align,
  };
}

/** The choices become ones that the build's rules allow; the names stay as typed. */
export function repairCharacterChoices(
  entry: StartupCharacterPreferenceEntry,
  runtimeVersion: RuntimeVersion,
): StartupCharacterPreferenceEntry {
  return {
    ...entry,
    ...toPreferenceFields(resolveCharacterSelection(getCreateSelection(entry), runtimeVersion)),
  };
}

/** Makes a build's entry one that its screens can open with. What is in order stays the same record. */
export function repairPreferencesOf(
  runtimeVersion: RuntimeVersion,
  preferences: CharacterPreferencesByRuntime,
): CharacterPreferencesByRuntime {
  const entry = preferences[runtimeVersion];
  const repaired = {
    ...repairCharacterChoices(entry, runtimeVersion),
    randomName: entry.randomName || DEFAULT_PLAYER_NAME,
    createName: entry.createName || DEFAULT_PLAYER_NAME,
  };
  if (areCharacterPreferencesEqual(entry, repaired)) return preferences;
  return { ...preferences, [runtimeVersion]: repaired };
}
