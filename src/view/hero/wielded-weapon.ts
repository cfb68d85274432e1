/** "(weapon in hands)", "(tethered weapon in hand)", "(wielded)"; neither the alternate weapon nor the other hand's. */
const WIELDED = /\((?:tethered )?weapon in [^)]*\)|\(wielded\)/i;

const LAUNCHER = /\b(?:bow|yumi|crossbow|sling|pistol|rifle|shotgun|gun|launcher)\b/i;

/** Whether an inventory line names what the hero fights with. */
export function isWieldedWeaponText(itemText: string): boolean {
  return WIELDED.test(itemText);
}

/** Whether it names something in hand that shoots, and is no good for blows. */
export function isWieldedLauncherText(itemText: string): boolean {
  return isWieldedWeaponText(itemText) && LAUNCHER.test(itemText);
}
