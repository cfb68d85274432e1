// The oldest build's heroes know a trick or two that need a rest after use.

import { afflict } from '../creatures/harm';
import { Timer } from '../creatures/hero';
import { game } from '../game';
import { Menu } from '../port/menu';
import { refuse, spendTurn } from '../port/story';
import { between } from '../random';

const NAMES: StaticArray<string> = ['second wind', 'healing hands', 'power surge', 'primal roar'];
/** By technique: the hero's level that it takes, and the turn from which it is ready again. */
const LEVELS: StaticArray<i32> = [1, 2, 4, 6];
const readyAt: StaticArray<i32> = [0, 0, 0, 0];

function statusOf(place: i32): string {
  if (game.hero.level < LEVELS[place]) return 'Not ready';
  const rest = readyAt[place] - game.turn;
  return rest <= 0 ? 'Prepared' : rest < 100 ? `Soon(${rest})` : `Not ready(${rest})`;
}

export function useTechnique(): bool {
  const menu = new Menu('Choose which technique to use');
  menu.header(`${'Name'.padEnd(20)} Level  Status`);
  for (let i = 0; i < NAMES.length; i++) {
    menu.item(i + 1, `${NAMES[i].padEnd(20)} ${LEVELS[i].toString().padStart(4)}   ${statusOf(i)}`);
  }
  const place = menu.choose() - 1;
  if (place < 0) return false;
  if (statusOf(place) != 'Prepared') return refuse('You have to wait until your technique is ready again.');
  readyAt[place] = game.turn + between(300, 800);
  afflict(Timer.Fast, 10);
  return spendTurn('You catch your breath.');
}
