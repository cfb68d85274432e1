import { isIosTouchDevice, isLikelyPhoneShellEnvironment } from '../../config/device';
import type { WorldView } from '../world-view';

/** Of a blow that slays a monster. */
const BLOOD_MIST_MULTIPLIER = 5;
/** Into how many parts the hero's picture cracks. */
const SPLIT_COUNT = 3;

type DyingParts = Pick<WorldView, 'core' | 'damageEffects' | 'damageRumble' | 'messageSoundHooks'>;

/** The end of a game, of whatever kind. */
export function triggerPlayerDeathEffects(view: DyingParts): void {
  const { core, damageEffects, damageRumble, messageSoundHooks } = view;
  damageRumble.triggerPlayerDeathRumble();
  if (!core.hasSeenPlayerPosition) {
    messageSoundHooks.playDamageEffectSound('defeat');
    return;
  }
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
