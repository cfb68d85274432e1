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

/** Something that flies has hurt somebody, whoever sent it. The hero's own pain is told by his hit points. */
export function isMissileHitMessage(text: string): boolean {
  return /^(?!you\b|.*\bsleep\b).+? hits? (?!you\b|your\b|.*\bharmlessly\b)\w/i.test(text);
}

/** The hero has slain somebody. Whom a barbarian smites may well live on. */
export function isMonsterDefeatMessage(text: string): boolean {
  return /\byou (?:kill|kills|killed|destroy|destroys|destroyed) ./i.test(text);
}

/** Somebody was slain, by whomever. How the hero himself has died reads "Killed by ...". */
export function isAnyKillMessage(text: string): boolean {
  return /\bkills?\b|\b(?:is|are) (?:killed|destroyed)\b/i.test(text);
}

const DAMAGE_PHRASES = [
  /\bfor (-?\d+) damage\b/i,
  /\btakes? (-?\d+) damage\b/i,
  /\bdeals? (-?\d+) damage\b/i,
  /(?<!\w)(-?\d+) points? of damage\b/i,
];

/** Null when the text tells no amount, or only 0. */
export function extractDamageAmountFromMessage(text: string): number | null {
  const amounts = DAMAGE_PHRASES.map((phrase) => Math.abs(Number(phrase.exec(text)?.[1] ?? 0)));
  return amounts.find((amount) => amount > 0) ?? null;
}
