import { getLocaleStrings } from '../i18n/locale';

/** A text that triggers a sound wherever it stands in a line, whatever its case; or a pattern. */
type MessageTrigger = string | RegExp;

/** Every sound of the game with the message lines that trigger it. Packs, archives and the editor keep this order. */
const MESSAGE_TRIGGERS = {
  'player-walk': [],
  hit: [],
  'monster-killed': [],
  'monster-killed-other': [],
  'missed-attack': [/\bmiss(es)?\b/i, /\balmost hit\b/i],
  'thrown-weapon': [/\bthrows?\b/i],
  'door-opens': ['The door opens.'],
  'door-closes': ['The door closes.'],
  'door-kick': ['WHAMMM!!!', 'Whammm!!', 'Thwack!!'],
  'door-smash': ['As you kick the door, it crashes open!', 'As you kick the door, it shatters to pieces!'],
  'door-resists': ['The door resists!'],
  'door-distant': ['hear a door'],
  'walk-down-stairs': ['You descend the stairs.'],
  'walk-up-stairs': ['You climb up the stairs.'],
  eating: ['you eat', 'you finish eating', 'tastes', 'delicious', 'yummy'],
  drink: [],
  'quaff-potion': [],
  'pickup-gold': ['$ - '],
  'pickup-item': [/[a-z] - /i],
  'find-hidden': ['find a hidden'],
  'level-up': ['Welcome to experience level'],
  unlock: ['unlock'],
  'boulder-push': ['With great effort you move the'],
  'boulder-blocked': [', but in vain.'],
  splash: ['splashing of a naiad'],
  searching: [/\byou find\b.*\b(hidden|secret|trap|door)\b/i, /\byou pick up\b.*\bgold\b/i],
  'magic-cast': ['you cast'],
  'magic-heal': ['you feel better'],
  'magic-buff': [/\byou feel (stronger|faster|more agile|wiser|tougher|powerful)\b/i],
} satisfies Record<string, readonly MessageTrigger[]>;

export type SoundEffectKey = keyof typeof MESSAGE_TRIGGERS;

export interface SoundEffectDefinition {
  key: SoundEffectKey;
  label: string;
  messageLogKeywords?: readonly MessageTrigger[];
}

export const SOUND_EFFECT_KEYS = Object.keys(MESSAGE_TRIGGERS) as SoundEffectKey[];

export const SOUND_EFFECT_DEFINITIONS: readonly SoundEffectDefinition[] = SOUND_EFFECT_KEYS.map((key) => {
  const triggers: readonly MessageTrigger[] = MESSAGE_TRIGGERS[key];
  return { key, label: soundEffectLabel(key), ...(triggers.length > 0 && { messageLogKeywords: triggers }) };
});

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
