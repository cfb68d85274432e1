import { isPlainObject } from '../../config/plain-object';
import { APP_VERSION } from '../app-constants';
import {
  compareSemanticVersions,
  formatSemanticVersion,
  parseSemanticVersion,
  type SemanticVersion,
} from './semantic-version';

// Which releases of the client there are, as its repository on GitHub lists them.

const RELEASE_REPOSITORY_OWNER: string = import.meta.env.VITE_RELEASE_REPOSITORY_OWNER ?? '';
const RELEASE_REPOSITORY_NAME: string = import.meta.env.VITE_RELEASE_REPOSITORY_NAME ?? '';
const RELEASES_API: string = import.meta.env.VITE_RELEASES_API_URL ?? '';

const REPOSITORY_PATH = `${RELEASE_REPOSITORY_OWNER}/${RELEASE_REPOSITORY_NAME}`;
const REPOSITORY_URL = `https://github.com/${REPOSITORY_PATH}`;
const RELEASE_CHECK_TIMEOUT_MS = 20_000;

/** A build that was not told where its releases are asks nobody for them. */
export const KNOWS_RELEASES = Boolean(RELEASE_REPOSITORY_OWNER && RELEASE_REPOSITORY_NAME && RELEASES_API);

export interface Release {
  /** The tag, as it was written. */
  name: string;
  version: string;
  releaseNotesMarkdown: string | null;
  releasePageUrl: string | null;
}

interface ReleaseFeedEntry extends Release {
  parsedVersion: SemanticVersion;
}

export interface ReleaseCheckResult {
  currentVersion: string;
  latestVersion: string | null;
  hasUpdate: boolean;
  /** The newest first. */
  newerTags: Release[];
  error: string | null;
}

export function getReleasesPageUrl(): string {
  return `${REPOSITORY_URL}/releases`;
}

/** Never fails; what went wrong stands in the result. */
export async function checkForNewerReleases(): Promise<ReleaseCheckResult> {
  const result: ReleaseCheckResult = {
    currentVersion: APP_VERSION,
    latestVersion: null,
    hasUpdate: false,
    newerTags: [],
    error: null,
  };
  const current = parseSemanticVersion(APP_VERSION);
  if (!current) return { ...result, error: 'Current app version is not a valid semantic version.' };
  try {
    const entries = listReleases(await fetchReleaseFeed());
    const newerTags = entries
      .filter(({ parsedVersion }) => compareSemanticVersions(parsedVersion, current) > 0)
      .map(({ parsedVersion, ...release }) => release);
    return {
      ...result,
      latestVersion: entries.at(0)?.version ?? null,
      hasUpdate: newerTags.length > 0,
      newerTags,
    };
  } catch (error) {
    const reason = error instanceof Error ? error.message : '';
    return { ...result, error: reason || 'Failed to check GitHub releases.' };
  }
}

async function fetchReleaseFeed(): Promise<unknown> {
  // It also ends an answer that begins and then stalls.
  const signal = AbortSignal.timeout(RELEASE_CHECK_TIMEOUT_MS);
  try {
    const address = new URL(`/repos/${REPOSITORY_PATH}/releases?per_page=100`, RELEASES_API);
    const response = await fetch(address, { cache: 'no-store', signal });
    if (!response.ok) {
      // Newer versions of HTTP have no status text.
      const status = `${response.status} ${response.statusText}`.trim();
      throw new Error(`GitHub release request failed (${status}).`);
    }
    return await response.json();
  } catch (error) {
    throw signal.aborted ? new Error('GitHub release request timed out.') : error;
  }
}

/** The newest first; of releases with the same tag the first counts. */
function listReleases(feed: unknown): ReleaseFeedEntry[] {
  if (!Array.isArray(feed)) throw new Error('GitHub releases response was invalid.');
  const entries = new Map<string, ReleaseFeedEntry>();
  for (const release of feed) {
    const entry = parseReleaseFeedEntry(release);
    if (entry && !entries.has(entry.name)) entries.set(entry.name, entry);
  }
  return [...entries.values()].sort(
    (a, b) => compareSemanticVersions(b.parsedVersion, a.parsedVersion) || b.name.localeCompare(a.name),
  );
}

/** Drafts and tags that are no version are left out. Whether a release is final, its version says. */
function parseReleaseFeedEntry(release: unknown): ReleaseFeedEntry | null {
  if (!isPlainObject(release) || release.draft === true) return null;
  const name = readText(release.tag_name);
  const parsedVersion = name && parseSemanticVersion(name);
  if (!parsedVersion) return null;
  return {
    name,
    version: formatSemanticVersion(parsedVersion),
    parsedVersion,
    releaseNotesMarkdown: readText(release.body),
    releasePageUrl: readText(release.html_url),
  };
}

function readText(value: unknown): string | null {
  return (typeof value === 'string' && value.trim()) || null;
}
