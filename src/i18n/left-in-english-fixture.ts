import type { OVERLAY_LOADERS } from './locale-overlays';

/** What players of a language read in English, by the paths of the texts. Each finished translation has one. */
export interface LeftInEnglish {
  code: keyof typeof OVERLAY_LOADERS;
  /** Texts that the translation lacks. */
  absent: readonly string[];
  /** Texts that read the same in both languages. */
  same: readonly string[];
}
