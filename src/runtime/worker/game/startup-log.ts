import type { RuntimeVersion } from '../../../config/runtime-version';
import type { LoadingModule } from './game-module';

// What the log says of a game while it starts.

const LISTED_NAMES = 20;

export function logStartupStage(
  version: RuntimeVersion,
  stage: string,
  details: Record<string, unknown>,
): void {
  console.log(`[WASM startup:${version}] ${stage}`, details);
}

/** At most 20 names of each directory. */
export function listGameFiles({ FS }: LoadingModule): Record<string, unknown> {
  const list = (path: string) => {
    const names = FS.analyzePath(path).exists ? FS.readdir(path) : [];
    return names.filter((name) => name !== '.' && name !== '..').slice(0, LISTED_NAMES);
  };
  return { rootEntries: list('/'), saveEntries: list('/save') };
}
