import { getLocaleStrings } from '../i18n/locale';

/** A text that triggers a sound wherever it stands in a line, whatever its case; or a pattern. */
type MessageTrigger = string | RegExp;

/** What the end of an item's line says of one that the hero has had before. */
const IN_USE = 'weapon in|wielded|alternate weapon|being worn|on (?:left|right) ';

/**
 * Every sound of the game with the message lines that trigger it. Packs, archives and the editor keep this order. What
 * the game passes over in silence is heard when the player does it: see `ActionNotes` and `DamageEffects`.
 */
const MESSAGE_TRIGGERS = {
  'player-walk': [],
  hit: [],
  'monster-killed': [],
  'monster-killed-other': [],
  'missed-attack': [/\bmiss(es)?\b/i, /\balmost hit\b/i],
  'thrown-weapon': [/\b(throws|shoots|fires)\b(?! up\b)/i],
  'door-opens': ['The door opens.', 'see a door open'],
  'door-closes': ['The door closes'],
  'door-kick': ['WHAMMM!!!', 'Whammm!!', 'Thwack!!'],
  'door-smash': [
    'As you kick the door, it crashes open!',
    'As you kick the door, it shatters to pieces!',
    /\b(the|see a) door (crash(es)? open|explodes?|freezes and shatters)\b/i,
  ],
  'door-resists': ['The door resists!', /\b(is|to be) locked\b/i],
  'door-distant': ['hear a door'],
  'walk-down-stairs': ['You descend the stairs.'],
  'walk-up-stairs': ['You climb up the stairs.'],
  eating: [],
  drink: [],
  'quaff-potion': [],
  'pickup-gold': ['$ - '],
  'pickup-item': [new RegExp(`(^|\\blifting )[a-z] - (?!.*\\((${IN_USE}))`, 'i')],
  'find-hidden': ['find a hidden'],
  'level-up': ['Welcome to experience level'],
  unlock: [
    /\bsucceed in ((un)?locking|picking the lock|forcing the lock)\b/i,
    /\b(unlocks|a door unlock|klick)\b/i,
  ],
  'boulder-push': ['effort you move the'],
  'boulder-blocked': [', but in vain.'],
  splash: ['splashing of a naiad', 'fall into the water'],
  searching: [/\byou find\b.*\b(hidden|secret|trap|door)\b/i],
  'magic-cast': [/\b(casts a spell|zaps)\b/i, /\bscroll,( it)? disappears\b/i, 'you begin to memorize'],
  'magic-heal': [/\byou feel (much )?better\b/i, 'you feel completely healed'],
  'magic-buff': [
    /\byou feel (very )?(strong|smart|wise|agile|tough|charismatic)\b/i,
    /\byou feel (stronger|faster|more agile|wiser|tougher|powerful)\b/i,
    /\b(moving (much )?faster|you(rself)? speed up|get new energy)\b/i,
  ],
} satisfies Record<string, readonly MessageTrigger[]>;

export type SoundEffectKey = keyof typeof MESSAGE_TRIGGERS;

export interface SoundEffectDefinition {
  key: SoundEffectKey;
  label: string;
}

export const SOUND_EFFECT_KEYS = Object.keys(MESSAGE_TRIGGERS) as SoundEffectKey[];

export const SOUND_EFFECT_DEFINITIONS: readonly SoundEffectDefinition[] = SOUND_EFFECT_KEYS.map((key) => ({
  key,
  label: soundEffectLabel(key),
}));

export function isSoundEffectKey(value: unknown): value is SoundEffectKey {
  return typeof value === 'string' && Object.hasOwn(MESSAGE_TRIGGERS, value);
}

export function soundEffectLabel(key: SoundEffectKey): string {
  return getLocaleStrings().soundEffects.byKey[key] ?? key;
}

/** One blank for each run of white space, none at the ends. */
export function collapseText(value: unknown): string {
  return typeof value === 'string' ? value.replace(/\s+/g, ' ').trim() : '';
}

/** The sounds that a line of the message log triggers, in the order of the catalogue. */
export function matchMessageLogSoundKeys(text: unknown): SoundEffectKey[] {
  const line = collapseText(text);
  if (line === '') return [];
  const lowerCaseLine = line.toLowerCase();
  const isTriggered = (trigger: MessageTrigger) =>
    typeof trigger === 'string'
      ? lowerCaseLine.includes(collapseText(trigger).toLowerCase())
      : trigger.test(line);
  return SOUND_EFFECT_KEYS.filter((key) => (MESSAGE_TRIGGERS[key] as MessageTrigger[]).some(isTriggered));
}
