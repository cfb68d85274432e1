/** The id of a game build. Settings, startup options, tilesets, catalogues and save names key on it. */
export type RuntimeVersion = '3.6.7' | '5.0' | 'slashem';

export const RUNTIME_VERSIONS: readonly RuntimeVersion[] = ['3.6.7', '5.0', 'slashem'];

export const DEFAULT_RUNTIME_VERSION: RuntimeVersion = '3.6.7';

const DISPLAY_NAMES: Readonly<Record<RuntimeVersion, string>> = {
  '3.6.7': 'NetHack 3.6.7',
  '5.0': 'NetHack 5.0',
  slashem: "Slash'EM",
};

/** Known when the site is built. Tests play the small dungeon in the place of real games. */
const SMALL_DUNGEON_VERSIONS: readonly string[] = import.meta.env?.VITE_SMALL_DUNGEON_VERSIONS ?? ['5.0'];

/** Whether the build's own game could not be made, and a small dungeon game plays for it. */
export function isSmallDungeon(version: RuntimeVersion): boolean {
  return SMALL_DUNGEON_VERSIONS.includes(version);
}

export function getRuntimeDisplayName(version: RuntimeVersion): string {
  return DISPLAY_NAMES[version];
}

export function isRuntimeVersion(value: unknown): value is RuntimeVersion {
  return value === '3.6.7' || value === '5.0' || value === 'slashem';
}
