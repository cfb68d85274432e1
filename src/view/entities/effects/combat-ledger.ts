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
  /** The hero's kills whose messages are still to come. */
  private reportedKills = 0;
  /** Those that were shown by their messages, and whose reports are still to come. Nobody may know where it was. */
  private toldKills: { cell: MapCell | null }[] = [];
  /** Deaths by others whose messages are still to come. */
  private reportedDeaths = 0;

  /** Nothing more of it will come. */
  closeTurn(): void {
    this.heroStruckFrom = {};
    this.missileHit = null;
    this.reportedKills = 0;
    this.toldKills = [];
    this.reportedDeaths = 0;
  }

  noteMissileHit(cell: MapCell): void {
    this.missileHit = cell;
  }

  takeMissileHit(): MapCell | null {
    const cell = this.missileHit;
    this.missileHit = null;
    return cell;
  }

  /** For a report: the kill as its message has shown it, or null when that is to come. */
  matchReportedKill(): { cell: MapCell | null } | null {
    const told = this.toldKills.shift() ?? null;
    if (!told) this.reportedKills += 1;
    return told;
  }

  /** For a message: whether its report has shown the kill. */
  takeReportedKill(): boolean {
    if (this.reportedKills === 0) return false;
    this.reportedKills -= 1;
    return true;
  }

  noteToldKill(cell: MapCell | null): void {
    this.toldKills.push({ cell });
  }

  noteReportedDeath(): void {
    this.reportedDeaths += 1;
  }

  /** For a message: whether its report has let the death be heard. */
  takeReportedDeath(): boolean {
    if (this.reportedDeaths === 0) return false;
    this.reportedDeaths -= 1;
    return true;
  }
}
