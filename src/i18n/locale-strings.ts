import type { EN_US_STRINGS } from './locales/en-us';

/** The texts of one language: a tree whose leaves are texts, or formatters where a value enters the text. */
export type LocaleStrings = typeof EN_US_STRINGS;

export type PartialTree<Node> = Node extends string | ((...values: never[]) => string)
  ? Node
  : { readonly [Key in keyof Node]?: PartialTree<Node[Key]> };

/** A translation: any part of the English tree, and always its own language tag. */
export type LocaleOverlay = PartialTree<LocaleStrings> & Pick<LocaleStrings, 'meta'>;
