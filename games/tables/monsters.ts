import { constantName, type GameBuild, listedNames, tableLines, takeKnown } from './game-build';
import { COMMON_MONSTER_ROWS } from './monster-rows';
import { SLASHEM_MONSTER_ROWS } from './monster-rows-slashem';

export type MonsterSize = 'T' | 'S' | 'M' | 'L' | 'H' | 'G';

export interface MonsterAttack {
  /** bite, claw, weapon, sting, kick, butt, touch, hug, gaze, spit, breath, engulf, tentacle, explode, spell, passive */
  kind: string;
  dice: number;
  sides: number;
  /** What it does besides the damage ("poison", "steal"), or an empty text. */
  effect: string;
}

export interface MonsterRecord {
  /** The game's constant without its prefix, such as GIANT_ANT; a were-creature's human shape is HUMAN_WEREWOLF. */
  identifier: string;
  name: string;
  letter: string;
  /** 0 to 15, the game's colour numbers. */
  color: number;
  level: number;
  /** Moves in twelve turns of an ordinary speed of 12. */
  speed: number;
  armorClass: number;
  size: MonsterSize;
  attacks: readonly MonsterAttack[];
  flags: readonly string[];
}

/** The order of the letters in which the game numbers its monster classes, from 1 on. */
export const MONSTER_LETTERS = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ@ '&;:~]";

function parseAttack(text: string): MonsterAttack {
  const [kind, roll, effect = ''] = text.split(' ');
  const [dice, sides] = roll.split('d').map(Number);
  return { kind, dice, sides, effect };
}

function parseMonster(line: string): MonsterRecord {
  const [name, letter, color, level, speed, armorClass, size, attacks, flags] = line.split('|');
  const isHumanShape = letter === '@' && name.startsWith('were');
  return {
    identifier: constantName(isHumanShape ? `human ${name}` : name),
    name,
    letter,
    color: Number(color),
    level: Number(level),
    speed: Number(speed),
    armorClass: Number(armorClass),
    size: size as MonsterSize,
    attacks: attacks ? attacks.split(',').map(parseAttack) : [],
    flags: flags ? flags.split(',') : [],
  };
}

const COMMON_MONSTERS = tableLines(COMMON_MONSTER_ROWS).map(parseMonster);

/** What the second build adds, and after which creature. */
const ADDED_IN_5: ReadonlyArray<readonly [after: string, row: string]> = [
  ['TIGER', 'displacer beast|f|4|12|12|-10|L|claw 4d4,claw 4d4,bite 2d10|'],
  ['BABY_GRAY_DRAGON', 'baby gold dragon|D|11|12|9|2|H|bite 2d6|fly'],
  ['GRAY_DRAGON', 'gold dragon|D|11|15|9|-1|G|breath 4d6 fire,bite 3d8,claw 1d4,claw 1d4|fly,gold,jewels'],
  ['QUANTUM_MECHANIC', 'genetic engineer|Q|2|12|12|3|M|claw 1d4 shift|'],
  ['WATER_DEMON', 'amorous demon|&|7|6|12|0|M|bite 0d0 seduce,claw 1d3,claw 1d3|fly'],
  ['FAMINE', 'mail daemon|&|12|56|24|10|M||fly,never,peaceful'],
];

/** The second build has one creature where the others have a man's and a woman's. */
const MERGED_IN_5 = new Set(['SUCCUBUS', 'INCUBUS', 'CAVEWOMAN', 'PRIESTESS']);

function monstersOf5(): MonsterRecord[] {
  const added = new Map(ADDED_IN_5.map(([after, row]) => [after, parseMonster(row)]));
  return COMMON_MONSTERS.flatMap((monster) => {
    const next = added.get(monster.identifier);
    const kept = MERGED_IN_5.has(monster.identifier) ? [] : [monster];
    return next ? [...kept, next] : kept;
  });
}

/** A line of the third build is either a creature of its own or names some of the first build, one after the other. */
function monstersOfSlashem(): MonsterRecord[] {
  const common = new Map(COMMON_MONSTERS.map((monster) => [monster.identifier, monster]));
  return tableLines(SLASHEM_MONSTER_ROWS).flatMap((line) =>
    line.includes('|')
      ? parseMonster(line)
      : listedNames(line).map((name) => takeKnown(common, constantName(name))),
  );
}

/** Every build's monsters; a monster's number is its position. */
export const MONSTERS: Readonly<Record<GameBuild, readonly MonsterRecord[]>> = {
  '3.6.7': COMMON_MONSTERS,
  '5.0': monstersOf5(),
  slashem: monstersOfSlashem(),
};

export function monsterIndex(build: GameBuild, identifier: string): number {
  return MONSTERS[build].findIndex((monster) => monster.identifier === identifier);
}
