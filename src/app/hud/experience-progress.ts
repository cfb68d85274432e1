import { getFormattingLocale } from '../../i18n/locale';
import type { PlayerStats } from '../../view/hero/player-stats';

const MAX_EXPERIENCE_LEVEL = 30;

/** How far the hero is on the way to the next level. */
export interface ExperienceProgress {
  level: number;
  experiencePoints: number;
  isMaxLevel: boolean;
  /** The points with which the next one begins. */
  nextLevelThreshold: number;
  /** Points still needed. */
  toNextLevel: number;
  /** From 0 to 100. */
  progressPercent: number;
}

/** The points with which the level after this one begins. */
function experienceThresholdForLevel(level: number): number {
  if (level < 1) return 0;
  if (level < 10) return 10 * 2 ** level;
  if (level < 20) return 10_000 * 2 ** (level - 10);
  return 10_000_000 * (level - 19);
}

export function computeExperienceProgress(
  stats: Pick<PlayerStats, 'level' | 'experience'>,
): ExperienceProgress {
  const level = Math.max(1, toWholeNumber(stats.level));
  const experiencePoints = toWholeNumber(stats.experience);
  const isMaxLevel = level >= MAX_EXPERIENCE_LEVEL;
  const currentLevelStart = experienceThresholdForLevel(level - 1);
  const nextLevelThreshold = isMaxLevel ? currentLevelStart : experienceThresholdForLevel(level);
  const progress = (experiencePoints - currentLevelStart) / (nextLevelThreshold - currentLevelStart);
  return {
    level,
    experiencePoints,
    isMaxLevel,
    nextLevelThreshold,
    toNextLevel: isMaxLevel ? 0 : Math.max(0, nextLevelThreshold - experiencePoints),
    progressPercent: isMaxLevel ? 100 : 100 * Math.min(1, Math.max(0, progress)),
  };
}

export function formatExperienceNumber(value: number): string {
  return toWholeNumber(value).toLocaleString(getFormattingLocale());
}

/** The game may not have said it yet. */
function toWholeNumber(value: number): number {
  return Number.isFinite(value) ? Math.max(0, Math.trunc(value)) : 0;
}
