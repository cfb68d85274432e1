import type { RuntimeVersion } from '../../../config/runtime-version';
import type { GameModule } from './game-module';

// What the log says of a module while it loads.

const LISTED_NAMES = 20;

export function logStartupStage(
  version: RuntimeVersion,
  module: GameModule | null,
  stage: string,
  details: Record<string, unknown> = {},
): void {
  console.log(`[WASM startup:${version}] ${stage}`, { ...describeModule(module), ...details });
}

function describeModule(module: GameModule | null): Record<string, unknown> {
  if (!module) return { hasModule: false };
  return {
    hasModule: true,
    hasFS: Boolean(module.FS),
    cwd: readCurrentDirectory(module),
    runDependencies: module.runDependencies ?? null,
    calledRun: module.calledRun ?? null,
  };
}

function readCurrentDirectory(module: GameModule): string | null {
  try {
    return module.FS?.cwd() ?? null;
  } catch (error) {
    return `cwd-error:${error}`;
  }
}

/** At most 20 names of a directory; null without a file system. */
function listGameDirectory(module: GameModule | null, path: string): string[] | string | null {
  if (!module?.FS) return null;
  try {
    const names = module.FS.readdir(path).filter((name) => name !== '.' && name !== '..');
    return names.slice(0, LISTED_NAMES);
  } catch (error) {
    return `readdir-error:${error}`;
  }
}

export function listGameFiles(module: GameModule | null): Record<string, unknown> {
  return { rootEntries: listGameDirectory(module, '/'), saveEntries: listGameDirectory(module, '/save') };
}
