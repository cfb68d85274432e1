/**
 * A version as numbers that can be compared, with its prerelease parts kept as text. Parsing gives
 * null for text that doesn't fit, formatting writes the one form with a leading "v", and comparing
 * gives a signed number fit for sort. The parts must stay in their order, since the first that
 * differs decides.
 */
export interface SemanticVersion {
  major: number;
  minor: number;
  patch: number;
  /** What follows the "-", in its parts; empty for a finished release. */
  prerelease: readonly string[];
}

const VERSION = /^v?(\d+)\.(\d+)\.(\d+)(?:-([A-Za-z\d.-]+))?$/;

export function parseSemanticVersion(text: string): SemanticVersion | null {
  const match = VERSION.exec(text.trim());
  if (!match) return null;
  // Without a suffix the split would give one empty part, which the filter removes; an empty list
  // is what marks a finished release.
  const [, major, minor, patch, prerelease = ''] = match;
  return {
    major: Number(major),
    minor: Number(minor),
    patch: Number(patch),
    prerelease: prerelease.split('.').filter(Boolean),
  };
}

export function formatSemanticVersion({ major, minor, patch, prerelease }: SemanticVersion): string {
  const number = `v${major}.${minor}.${patch}`;
  return prerelease.length > 0 ? `${number}-${prerelease.join('.')}` : number;
}

/** Negative when `a` is the older one. */
export function compareSemanticVersions(a: SemanticVersion, b: SemanticVersion): number {
  // The first difference that isn't zero decides: 1.10.0 against 1.6.0 gives 4, and the patch is
  // not looked at.
  return a.major - b.major || a.minor - b.minor || a.patch - b.patch || comparePrereleases(a, b);
}

function comparePrereleases({ prerelease: a }: SemanticVersion, { prerelease: b }: SemanticVersion): number {
  // The finished release is the newer: an empty list against ["rc"] gives 1 - 0 = 1. Two empty
  // lists give 0.
  if (a.length === 0 || b.length === 0) return b.length - a.length;
  for (const [index, identifier] of a.entries()) {
    // All parts so far were equal, so the longer list is the newer: "alpha.1" comes after "alpha".
    if (index >= b.length) return 1;
    const difference = comparePrereleaseIdentifier(identifier, b[index]);
    if (difference !== 0) return difference;
  }
  return a.length - b.length;
}

/** Numbers come before words. */
function comparePrereleaseIdentifier(a: string, b: string): number {
  const isNumber = /^\d+$/.test(a);
  if (isNumber !== /^\d+$/.test(b)) return isNumber ? -1 : 1;
  return isNumber ? Number(a) - Number(b) : a.localeCompare(b);
}
