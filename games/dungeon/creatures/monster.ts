import { Thing } from '../items/thing';
import { Archive } from '../saving/archive';

export class Monster {
  /** The page follows a monster from cell to cell by this; from 1 on, never used twice in a game. */
  id: i32 = 0;
  kind: i32 = 0;
  x: i32 = 0;
  y: i32 = 0;
  health: i32 = 1;
  maxHealth: i32 = 1;
  /** Experience level; grows with kills. */
  level: i32 = 0;
  /** Movement saved up; a step or an attack costs 12. */
  movement: i32 = 0;
  name: string = '';
  isTame: bool = false;
  isPeaceful: bool = false;
  isFemale: bool = false;
  isAsleep: bool = false;
  isInvisible: bool = false;
  /** Looks like a thing or like part of the dungeon until it is touched. */
  disguise: i32 = 0;
  /** Turns left of each. */
  fleeing: i32 = 0;
  confused: i32 = 0;
  blinded: i32 = 0;
  frozen: i32 = 0;
  trapped: i32 = 0;
  /** Speed changed by magic: -1 slow, 1 fast. */
  haste: i32 = 0;
  /** Where it last knew the hero to be. */
  goalX: i32 = 0;
  goalY: i32 = 0;
  /** Pets: turn at which hunger sets in, and how much they like the hero, 1 to 20. */
  hungryAt: i32 = 0;
  fondness: i32 = 0;
  wielded: i32 = -1;
  pack: Array<Thing> = [];

  /** Not saved: whom it attacked since the map was last shown, -1 for nobody. */
  target: i32 = -1;

  keep(archive: Archive): void {
    this.id = archive.number(this.id);
    this.kind = archive.number(this.kind);
    this.x = archive.number(this.x);
    this.y = archive.number(this.y);
    this.health = archive.number(this.health);
    this.maxHealth = archive.number(this.maxHealth);
    this.level = archive.number(this.level);
    this.movement = archive.number(this.movement);
    this.name = archive.text(this.name);
    this.isTame = archive.flag(this.isTame);
    this.isPeaceful = archive.flag(this.isPeaceful);
    this.isFemale = archive.flag(this.isFemale);
    this.isAsleep = archive.flag(this.isAsleep);
    this.isInvisible = archive.flag(this.isInvisible);
    this.disguise = archive.number(this.disguise);
    this.fleeing = archive.number(this.fleeing);
    this.confused = archive.number(this.confused);
    this.blinded = archive.number(this.blinded);
    this.frozen = archive.number(this.frozen);
    this.trapped = archive.number(this.trapped);
    this.haste = archive.number(this.haste);
    this.goalX = archive.number(this.goalX);
    this.goalY = archive.number(this.goalY);
    this.hungryAt = archive.number(this.hungryAt);
    this.fondness = archive.number(this.fondness);
    this.wielded = archive.number(this.wielded);
    archive.all(this.pack);
  }
}
