import { isIosTouchDevice } from '../../config/device';
import { isLikelyPhoneShellEnvironment } from '../../foreign/native-shells';
import type { WorldView } from '../world-view';

/** Of a blow that slays a monster. */
const BLOOD_MIST_MULTIPLIER = 5;
/** Into how many parts the hero's picture cracks. */
const SPLIT_COUNT = 3;

/** Deaths without blood, as the game tells them. */
const QUIET_DEATH =
  /\byou (?:drown|choke over|suffocate|die from|turn to stone|are a statue|have become|boil away|burn to a crisp)\b/i;
/** Among so many of the latest messages. */
const MESSAGES_OF_DEATH = 5;

type DyingParts = Pick<
  WorldView,
  'core' | 'messageLog' | 'damageEffects' | 'damageRumble' | 'messageSoundHooks' | 'tileUpdateQueue'
>;

/** Of a hero without hit points: whether the game has just told that he drowns, say, or turns to stone. */
export function isQuietDeath({ messageLog }: Pick<WorldView, 'messageLog'>): boolean {
  return messageLog.gameMessages.slice(0, MESSAGES_OF_DEATH).some((message) => QUIET_DEATH.test(message));
}

/** For a hero who has died: others quit, escape or ascend. */
export function triggerPlayerDeathEffects(view: DyingParts): void {
  const { core, damageEffects, damageRumble, messageSoundHooks, tileUpdateQueue } = view;
  damageRumble.triggerPlayerDeathRumble();
  if (isQuietDeath(view)) return;
  if (!core.hasSeenPlayerPosition) {
    messageSoundHooks.playDamageEffectSound('defeat');
    return;
  }
  // Drawn afterwards, his cell would show him standing among his remains.
  tileUpdateQueue.drainPendingTileUpdates();
  const { x, y } = core.playerPos;
  damageEffects.triggerDamageEffectsAtTile(x, y, 1, 'defeat', {
    bloodMistCountMultiplier: isPhoneBrowser() ? 1 : BLOOD_MIST_MULTIPLIER,
    radialBloodMistSpread: true,
    bloodMistHorizontalSpeedMultiplier: 0.5,
    bloodMistVerticalSpeedMultiplier: 0.72,
    billboardShatter: {
      persistShardsOnGround: true,
      removeSourceBillboard: true,
      splitTargetCountOverride: SPLIT_COUNT,
    },
  });
}

/** It has little to spare for a cloud of droplets. */
function isPhoneBrowser(): boolean {
  const isIosBrowser = isIosTouchDevice() && !isLikelyPhoneShellEnvironment();
  return isIosBrowser || /\bAndroid\b/i.test(navigator.userAgent);
}
