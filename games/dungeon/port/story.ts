// What happens in a turn is told only once the turn is worked out: the map first, then the messages in their order.
// The rules can so tell things from anywhere without ever being suspended in the middle.
import { glue_inventory_changed } from '../host-imports';
import { sees } from '../world/vision';
import { floorGlyphAt, printAgain } from './map-view';
import { notify } from './notify';
import {
  MESSAGE_WINDOW,
  NOBODY,
  pause,
  printGlyph,
  putLine,
  rawPrint,
  rawPrintBold,
  tellDefeat,
  tellTaken,
} from './window-port';

enum Told {
  Line,
  Aside,
  Bold,
  TopLine,
  Attack,
  Death,
  Trap,
  Flash,
  Taken,
  Defeat,
}

/** By what a foe is defeated, as the page numbers it. */
enum Means {
  Thing,
  Spell,
  Pet,
}

/** What the hero uses until his deed is told; without a name his hands or feet. */
let means = Means.Thing;
let meansName = '';

/** Of attacks, deaths and traps. */
const REPORTS: StaticArray<string> = ['shim_monster_attack', 'shim_monster_killed', 'shim_trap_sprung'];

class Event {
  constructor(
    readonly kind: i32,
    readonly line: string,
    readonly actor: i32,
    readonly other: i32,
    readonly x: i32,
    readonly y: i32,
  ) {}
}

const events: Array<Event> = [];

export function say(line: string): void {
  events.push(new Event(Told.Line, line, 0, 0, 0, 0));
}

/** A command that can't be done: says why, and no time passes. */
export function refuse(reason: string): bool {
  say(reason);
  return false;
}

/** All that comes of a command, though it takes its time. */
export function spendTurn(outcome: string): bool {
  say(outcome);
  return true;
}

/** For what is no reason to stop on the way. */
export function remark(line: string): void {
  events.push(new Event(Told.Aside, line, 0, 0, 0, 0));
}

/** For what must not be overlooked. */
export function shout(line: string): void {
  events.push(new Event(Told.Bold, line, 0, 0, 0, 0));
}

/** Through the message window, as the older way of printing does. */
export function note(line: string): void {
  events.push(new Event(Told.TopLine, line, 0, 0, 0, 0));
}

/** Id 0 is the hero. */
export function reportAttack(attackerId: i32, targetId: i32, x: i32, y: i32): void {
  events.push(new Event(Told.Attack, '', attackerId, targetId, x, y));
}

export function reportDeath(monsterId: i32, killerId: i32, x: i32, y: i32): void {
  events.push(new Event(Told.Death, '', monsterId, killerId, x, y));
}

export function useThing(name: string): void {
  means = Means.Thing;
  meansName = name;
}

export function useSpell(name: string): void {
  means = Means.Spell;
  meansName = name;
}

/** By the hero, for the record of his life. After the words about it. */
export function reportDefeat(): void {
  events.push(new Event(Told.Defeat, meansName, means, 0, 0, 0));
}

/** The same by a pet, when he has seen it. */
export function reportPetKill(): void {
  events.push(new Event(Told.Defeat, '', Means.Pet, 0, 0, 0));
}

/** Set off by the hero. The games count their kinds from 1. */
export function reportTrap(kind: i32): void {
  events.push(new Event(Told.Trap, '', kind + 1, 0, 0, 0));
}

/** Into the pack. Stands right before the line that tells it. */
export function reportTaken(name: string, isNew: bool): void {
  events.push(new Event(Told.Taken, name, isNew ? 1 : 0, 0, 0, 0));
}

/** Something flies over a cell; the page sees it there for a moment. */
export function showFlash(x: i32, y: i32, glyph: i32): void {
  if (sees(x, y)) events.push(new Event(Told.Flash, '', glyph, 0, x, y));
}

export function reportInventoryChange(): void {
  glue_inventory_changed();
}

/** Whether something happened that the hero would stop for. */
export function hasStory(): bool {
  for (let i = 0; i < events.length; i++) {
    if (events[i].kind != Told.Aside) return true;
  }
  return false;
}

/** A flight is shown as a whole, for one moment, and then taken off the map again. */
function showFlight(first: i32): i32 {
  let last = first;
  while (last < events.length && events[last].kind == Told.Flash) {
    const event = events[last];
    printGlyph(event.x, event.y, event.actor, floorGlyphAt(event.x, event.y), false, NOBODY, NOBODY);
    last++;
  }
  pause();
  for (let i = first; i < last; i++) printAgain(events[i].x, events[i].y);
  return last;
}

/** Names of what happened go along with the next call, so they stand right before their message. */
export function tellStory(): void {
  for (let i = 0; i < events.length; i++) {
    const event = events[i];
    if (event.kind == Told.Flash) {
      i = showFlight(i) - 1;
      continue;
    }
    if (event.kind == Told.Line || event.kind == Told.Aside) rawPrint(event.line);
    else if (event.kind == Told.Bold) rawPrintBold(event.line);
    else if (event.kind == Told.TopLine) putLine(MESSAGE_WINDOW, 0, event.line);
    else if (event.kind == Told.Taken) tellTaken(event.line, event.actor);
    else if (event.kind == Told.Defeat) tellDefeat(event.actor, event.line);
    else notify(REPORTS[event.kind - Told.Attack], event.actor, event.other, event.x, event.y);
  }
  events.length = 0;
  useThing('');
}
