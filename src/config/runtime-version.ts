/** The id of a game build. Settings, startup options, tilesets, catalogues and save names key on it. */
export type RuntimeVersion = '3.6.7' | '5.0' | 'slashem';

export const RUNTIME_VERSIONS: readonly RuntimeVersion[] = ['3.6.7', '5.0', 'slashem'];

export const DEFAULT_RUNTIME_VERSION: RuntimeVersion = '3.6.7';

/** Its source can't be had: a small dungeon game plays for it. */
export const SMALL_DUNGEON_VERSION: RuntimeVersion = '5.0';

export function isRuntimeVersion(value: unknown): value is RuntimeVersion {
  return value === '3.6.7' || value === '5.0' || value === 'slashem';
}
