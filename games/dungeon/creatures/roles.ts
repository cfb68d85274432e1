// The thirteen callings of a hero, in the order of their figures.
import { Beast, BUILD, BUILD_5 } from '../../generated/tables';
import { game } from '../game';

export class Role {
  constructor(
    readonly name: string,
    /** Used when the hero is a woman; empty when the name serves both. */
    readonly femaleName: string,
    /** Monster kind that the hero is drawn as. */
    readonly figure: i32,
    /** Titles from level 1, 3, 6, 10, 14, 18, 22, 26 and 30 on. */
    readonly ranks: string,
    /** Smallest strength, dexterity, constitution, intelligence, wisdom and charisma. */
    readonly abilities: StaticArray<i32>,
    /** Shares in which further points fall to them, a hundred together. */
    readonly gifts: StaticArray<i32>,
    readonly health: i32,
    readonly energy: i32,
    /** Which alignments it may have: 1 chaotic, 2 neutral, 4 lawful. */
    readonly alignments: i32,
  ) {}
}

export const ROLES: StaticArray<Role> = [
  new Role(
    'Archeologist',
    '',
    Beast.Archeologist,
    'Digger, Field Worker, Investigator, Exhumer, Excavator, Spelunker, Speleologist, Collector, Curator',
    [10, 10, 10, 10, 10, 10],
    [20, 10, 20, 20, 20, 10],
    11,
    1,
    6,
  ),
  new Role(
    'Barbarian',
    '',
    Beast.Barbarian,
    'Plunderer, Pillager, Bandit, Brigand, Raider, Reaver, Slayer, Chieftain, Conqueror',
    [16, 15, 16, 7, 7, 6],
    [30, 20, 30, 6, 7, 7],
    14,
    1,
    3,
  ),
  new Role(
    'Caveman',
    'Cavewoman',
    Beast.Caveman,
    'Troglodyte, Aborigine, Wanderer, Vagrant, Wayfarer, Roamer, Nomad, Rover, Pioneer',
    [10, 7, 8, 7, 7, 6],
    [30, 20, 30, 6, 7, 7],
    14,
    1,
    6,
  ),
  new Role(
    'Healer',
    '',
    Beast.Healer,
    'Rhizotomist, Empiric, Embalmer, Dresser, Medicus ossium, Herbalist, Magister, Physician, Chirurgeon',
    [7, 7, 11, 7, 13, 16],
    [15, 15, 25, 20, 20, 5],
    11,
    4,
    2,
  ),
  new Role(
    'Knight',
    '',
    Beast.Knight,
    'Gallant, Esquire, Bachelor, Sergeant, Knight, Banneret, Chevalier, Seignieur, Paladin',
    [13, 8, 10, 7, 14, 17],
    [30, 10, 20, 15, 15, 10],
    14,
    4,
    4,
  ),
  new Role(
    'Monk',
    '',
    Beast.Monk,
    'Candidate, Novice, Initiate, Student of Stones, Student of Waters, Student of Metals, Student of Winds, Student of Fire, Master',
    [10, 8, 7, 8, 8, 7],
    [25, 20, 15, 10, 20, 10],
    12,
    4,
    7,
  ),
  new Role(
    'Priest',
    'Priestess',
    Beast.Priest,
    'Aspirant, Acolyte, Adept, Priest, Curate, Canon, Lama, Patriarch, High Priest',
    [7, 7, 10, 7, 10, 7],
    [15, 15, 20, 10, 30, 10],
    12,
    4,
    7,
  ),
  new Role(
    'Rogue',
    '',
    Beast.Rogue,
    'Footpad, Cutpurse, Rogue, Pilferer, Robber, Burglar, Filcher, Magsman, Thief',
    [7, 10, 7, 7, 7, 6],
    [20, 30, 20, 10, 10, 10],
    10,
    1,
    1,
  ),
  new Role(
    'Ranger',
    '',
    Beast.Ranger,
    'Tenderfoot, Lookout, Trailblazer, Reconnoiterer, Scout, Arbalester, Archer, Sharpshooter, Marksman',
    [13, 9, 13, 13, 13, 7],
    [30, 20, 20, 10, 10, 10],
    13,
    1,
    3,
  ),
  new Role(
    'Samurai',
    '',
    Beast.Samurai,
    'Hatamoto, Ronin, Ninja, Joshu, Ryoshu, Kokushu, Daimyo, Kuge, Shogun',
    [10, 10, 17, 8, 7, 6],
    [30, 30, 14, 10, 8, 8],
    13,
    1,
    4,
  ),
  new Role(
    'Tourist',
    '',
    Beast.Tourist,
    'Rambler, Sightseer, Excursionist, Peregrinator, Traveler, Journeyer, Voyager, Explorer, Adventurer',
    [7, 7, 10, 10, 6, 7],
    [15, 15, 30, 10, 10, 20],
    8,
    1,
    2,
  ),
  new Role(
    'Valkyrie',
    '',
    Beast.Valkyrie,
    'Stripling, Skirmisher, Fighter, Man-at-arms, Warrior, Swashbuckler, Hero, Champion, Lord',
    [10, 7, 10, 7, 7, 7],
    [30, 20, 30, 6, 7, 7],
    14,
    1,
    6,
  ),
  new Role(
    'Wizard',
    '',
    Beast.Wizard,
    'Evoker, Conjurer, Thaumaturge, Magician, Enchanter, Sorcerer, Necromancer, Wizard, Mage',
    [7, 7, 10, 10, 7, 7],
    [10, 20, 20, 30, 10, 10],
    10,
    4,
    3,
  ),
];

/** Monster kind that the hero is drawn as. Women of some callings come next to the men; the newest build has one for both. */
export function heroFigure(): i32 {
  const role = ROLES[game.hero.role];
  const hasOwn = game.hero.isFemale && role.femaleName != '' && BUILD != BUILD_5;
  return role.figure + (hasOwn ? 1 : 0);
}

const RANK_LEVELS: StaticArray<i32> = [1, 3, 6, 10, 14, 18, 22, 26, 30];

export function rankTitle(): string {
  let rank = 0;
  while (rank < 8 && game.hero.level >= RANK_LEVELS[rank + 1]) rank++;
  return ROLES[game.hero.role].ranks.split(', ')[rank];
}

export function roleName(): string {
  const role = ROLES[game.hero.role];
  return game.hero.isFemale && role.femaleName != '' ? role.femaleName : role.name;
}

/** Some callings greet and part in the manner of their people. */
export function greeting(): string {
  const name = ROLES[game.hero.role].name;
  if (name == 'Knight') return 'Salutations';
  if (name == 'Samurai') return 'Konnichi wa';
  if (name == 'Tourist') return 'Aloha';
  return name == 'Valkyrie' ? 'Velkommen' : 'Hello';
}

export function partingWord(): string {
  const name = ROLES[game.hero.role].name;
  if (name == 'Knight') return 'Fare thee well';
  if (name == 'Samurai') return 'Sayonara';
  if (name == 'Tourist') return 'Aloha';
  return name == 'Valkyrie' ? 'Farvel' : 'Goodbye';
}
