// What the game's messages tell of the hero's blows. They take a text without runs of white space.

const MELEE_VERBS =
  'hit|bite|(?:head )?butt|kick|claw|slash|strike|punch|stab|maul|wound|smite|thrust|bash|sting|joust';
/** What else is struck or kicked: the hero himself, doors and rock. The last is told again when the blow lands. */
const NO_FOE =
  'at|open|something|yourself|your|right into|the (?:door|altar|fountain|sink)|.* with all your might|.* from behind';
const MELEE_BLOW = new RegExp(
  `\\byou (?:${MELEE_VERBS})\\b(?! (?:${NO_FOE})\\b)|\\byour powerful strike\\b`,
  'i',
);

export function isPlayerMissMonsterMessage(text: string): boolean {
  return /\byou (?:just )?miss\b/i.test(text);
}

/** The hero's own hands, feet or weapon have hit. What he throws or shoots does so later, if at all. */
export function isPlayerMeleeAttackMessage(text: string): boolean {
  return MELEE_BLOW.test(text);
}

/** The hero has slain somebody. Whom a barbarian smites may well live on. */
export function isMonsterDefeatMessage(text: string): boolean {
  return /\byou (?:kill|kills|killed|destroy|destroys|destroyed) ./i.test(text);
}
