/** "(weapon in hands)", "(tethered weapon in hand)", "(wielded)"; neither the alternate weapon nor the other hand's. */
const WIELDED = /\((?:tethered )?weapon in [^)]*\)|\(wielded\)/i;

/** Whether an inventory line names what the hero fights with. */
export function isWieldedWeaponText(itemText: string): boolean {
  return WIELDED.test(itemText);
}
