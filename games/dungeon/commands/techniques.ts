// The oldest build's heroes know a trick or two that need a rest after use.

import { afflict, healHero } from '../creatures/harm';
import { Timer } from '../creatures/hero';
import { game } from '../game';
import { Menu } from '../port/menu';
import { say } from '../port/story';
import { between } from '../random';

class Technique {
  /** Turn from which it is ready again; a rest is not worth saving. */
  readyAt: i32 = 0;
  activeUntil: i32 = 0;

  constructor(
    readonly name: string,
    readonly level: i32,
  ) {}
}

const TECHNIQUES: StaticArray<Technique> = [
  new Technique('second wind', 1),
  new Technique('healing hands', 2),
  new Technique('power surge', 4),
  new Technique('primal roar', 6),
];

function statusOf(technique: Technique): string {
  if (game.hero.level < technique.level) return 'Not ready';
  if (game.turn < technique.activeUntil) return 'Active';
  const rest = technique.readyAt - game.turn;
  return rest <= 0 ? 'Prepared' : rest < 100 ? `Soon(${rest})` : `Not ready(${rest})`;
}

export function useTechnique(): bool {
  const hero = game.hero;
  const menu = new Menu('Choose which technique to use');
  menu.header(`${'Name'.padEnd(20)} Level  Status`);
  for (let i = 0; i < TECHNIQUES.length; i++) {
    const technique = TECHNIQUES[i];
    const line = `${technique.name.padEnd(20)} ${technique.level.toString().padStart(4)}   ${statusOf(technique)}`;
    menu.item(i + 1, line);
  }
  const place = menu.choose() - 1;
  if (place < 0) return false;
  const technique = TECHNIQUES[place];
  if (statusOf(technique) != 'Prepared') {
    say('You have to wait until your technique is ready again.');
    return false;
  }
  technique.readyAt = game.turn + between(300, 800);
  if (place == 0) {
    say('You catch your breath.');
    afflict(Timer.Fast, 10);
    technique.activeUntil = game.turn + 10;
  } else if (place == 1) {
    say('You feel better.');
    healHero(hero.level * 4 + 5);
  } else if (place == 2) {
    say('You feel powerful!');
    hero.energy = hero.maxEnergy;
  } else {
    say('Your roar fills the halls!');
    for (let i = 0; i < game.level.monsters.length; i++) game.level.monsters[i].fleeing = 15;
  }
  return true;
}
