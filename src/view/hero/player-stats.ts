/** The status line as the view knows it. */
export interface PlayerStats {
  name: string;
  hp: number;
  maxHp: number;
  power: number;
  maxPower: number;
  level: number;
  /** The level of the creature whose shape the hero has; 0 in his own. */
  hitDice: number;
  experience: number;
  strength: number;
  dexterity: number;
  constitution: number;
  intelligence: number;
  wisdom: number;
  charisma: number;
  armor: number;
  dungeon: string;
  dlevel: number;
  locationLabel: string;
  gold: number;
  alignment: string;
  hunger: string;
  encumbrance: string;
  /** Unsigned, 32 bits; the meaning of a bit depends on the game build. */
  conditionMask: number;
  /** The game's turn. */
  time: number;
  score: number;
}

export const DEFAULT_PLAYER_STATS: Readonly<PlayerStats> = {
  name: 'Adventurer',
  hp: 10,
  maxHp: 10,
  power: 0,
  maxPower: 0,
  level: 1,
  hitDice: 0,
  experience: 0,
  strength: 10,
  dexterity: 10,
  constitution: 10,
  intelligence: 10,
  wisdom: 10,
  charisma: 10,
  armor: 10,
  dungeon: 'Dungeons of Doom',
  dlevel: 1,
  locationLabel: '',
  gold: 0,
  alignment: 'Neutral',
  hunger: 'Not Hungry',
  encumbrance: '',
  conditionMask: 0,
  time: 1,
  score: 0,
};
