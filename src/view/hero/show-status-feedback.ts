/*
 * Plays out one change of the hero's status at the cell where he stands, as a floating number or
 * label, a rumble, a tile effect or a sound. The kind of the feedback picks the case, and nothing
 * is remembered between calls. Client options silence only the floating texts; rumble, hit effect
 * and gold sound don't ask them here.
 */
import { getLocaleStrings } from '../../i18n/locale';
import type { HealNumberOptions } from '../entities/effects/damage-numbers';
import type { WorldView } from '../world-view';
import { isQuietDeath } from './player-death';
import { formatChange, type StatusFeedback } from './status-feedback';

const { heroChanges } = getLocaleStrings().app;
const COLORS = { good: '#79f2a6', bad: '#ff6b6b', experience: '#7ebfff', level: '#f2d06f' };
const EXPERIENCE_SCALE = 0.68;

type FeedbackParts = Pick<
  WorldView,
  | 'core'
  | 'messageLog'
  | 'combatLedger'
  | 'damageEffects'
  | 'damageNumbers'
  | 'damageRumble'
  | 'messageSoundHooks'
>;

/** Where the hero stands. */
export function showStatusFeedback(view: FeedbackParts, feedback: StatusFeedback): void {
  const { core, combatLedger, damageEffects, damageRumble, messageSoundHooks } = view;
  // This damageNumbers is the player's option; the effect of the same name is reached through
  // view.damageNumbers.
  const { damageNumbers, displayStatChangesAbovePlayer, displayXpGainsAbovePlayer } = core.clientOptions;
  const { x, y } = core.playerPos;
  const float = (amount: number, options?: HealNumberOptions) =>
    view.damageNumbers.spawnPlayerHealNumberParticle(x, y, amount, options);
  switch (feedback.kind) {
    case 'damage':
      // Asked only of a blow that takes all hit points, such as 12 of 12: a quiet death then skips
      // rumble, effect and number alike. A blow of 5 of 12 always shows.
      if (feedback.amount >= feedback.hitPointsBefore && isQuietDeath(view)) break;
      damageRumble.queueIncomingDamageRumble(feedback.amount, feedback.hitPointsBefore);
      damageEffects.triggerDamageEffectsAtTile(x, y, feedback.amount, 'hit', combatLedger.heroStruckFrom);
      if (damageNumbers) view.damageNumbers.spawnPlayerDamageNumberParticle(x, y, feedback.amount);
      break;
    case 'healing':
      if (damageNumbers) float(feedback.amount);
      break;
    case 'core-stat': {
      const fillStyle = feedback.isGood ? COLORS.good : COLORS.bad;
      // The feedback carries no number here, only a finished label with the signed change in it,
      // so a fixed 1 is passed.
      if (displayStatChangesAbovePlayer) float(1, { label: feedback.label, fillStyle });
      break;
    }
    case 'experience': {
      const { change } = feedback;
      const label = heroChanges.experience(formatChange(change));
      // Experience can also be lost: -20 keeps its minus sign in the label and takes the bad
      // colour.
      const fillStyle = change > 0 ? COLORS.experience : COLORS.bad;
      if (displayXpGainsAbovePlayer) float(change, { label, fillStyle, scale: EXPERIENCE_SCALE });
      break;
    }
    case 'level-gain': {
      const label = heroChanges.experienceLevel(feedback.level);
      if (displayStatChangesAbovePlayer) float(1, { label, fillStyle: COLORS.level });
      break;
    }
    case 'gold-gain':
      messageSoundHooks.playPickupGoldSound();
      break;
  }
}
