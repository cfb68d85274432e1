// What the game's messages tell of the hero's blows. They take a text without runs of white space.

const MELEE_VERBS = 'hit|bite|kick|claw|slash|strike|punch|stab|maul|wound|smite|thrust';
const MELEE_BLOW = new RegExp(`\\byou (?:${MELEE_VERBS})\\b`, 'i');
const ANY_BLOW = new RegExp(`\\byou (?:${MELEE_VERBS}|shoot|zap|throw)\\b`, 'i');

export function isPlayerMissMonsterMessage(text: string): boolean {
  return /\byou (?:just )?miss\b/i.test(text);
}

export function isPlayerHitMonsterMessage(text: string): boolean {
  return /\byou hit ./i.test(text);
}

export function isPlayerAttackMessage(text: string): boolean {
  return ANY_BLOW.test(text) && !/\byou miss\b/i.test(text);
}

export function isPlayerMeleeAttackMessage(text: string): boolean {
  return MELEE_BLOW.test(text) && !isPlayerMissMonsterMessage(text);
}

/** The hero has slain somebody. Whom a barbarian smites may well live on. */
export function isMonsterDefeatMessage(text: string): boolean {
  return /\byou (?:kill|kills|killed|destroy|destroys|destroyed) ./i.test(text);
}

/** Somebody was slain, by whomever. */
export function isAnyKillMessage(text: string): boolean {
  return /\b(?:kill|kills|killed)\b/i.test(text);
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
