import type { MapCell } from '../../view-core';
import type { EffectDirection } from './effect-options';

/**
 * The game tells of fights twice: its reports say who and where, its messages and the status line what the player is to
 * know. Here the first of two waits for the second, so that each blow and each death is shown once. With the game's next
 * wait for a command all is told.
 */
export class CombatLedger {
  /** From where the hero was struck last. Whether it hurt him, his hit points will tell. */
  heroStruckFrom: EffectDirection = {};
  /** Where something that flies has hit. What it was, its message will tell. */
  private missileHit: MapCell | null = null;
  /** How many were shown by their reports, and have their messages still to come. */
  private reportedDeaths = { byHero: 0, byOthers: 0 };
  /** The hero's kills that were shown by their messages, and whose reports are still to come. Nobody may know where. */
  private toldKills: { cell: MapCell | null }[] = [];

  /** Nothing more of it will come. */
  closeTurn(): void {
    Object.assign(this, new CombatLedger());
  }

  noteMissileHit(cell: MapCell): void {
    this.missileHit = cell;
  }

  takeMissileHit(): MapCell | null {
    const cell = this.missileHit;
    this.missileHit = null;
    return cell;
  }

  noteReportedDeath(killer: keyof typeof this.reportedDeaths): void {
    this.reportedDeaths[killer] += 1;
  }

  /** For a message: whether its report has shown the death. */
  takeReportedDeath(killer: keyof typeof this.reportedDeaths): boolean {
    if (this.reportedDeaths[killer] === 0) return false;
    this.reportedDeaths[killer] -= 1;
    return true;
  }

  noteToldKill(cell: MapCell | null): void {
    this.toldKills.push({ cell });
  }

  /** For a report: the kill as its message has shown it. */
  takeToldKill(): { cell: MapCell | null } | undefined {
    return this.toldKills.shift();
  }
}
