/*
 * Zapping a wand, and sending the magic of wands and spells in a direction. A wand is chosen and
 * pays one charge from its bonus. It then either works where the hero stands, or a direction is
 * asked for and the kind goes on to be dug, fired as a ray or passed as a touch. Cancelling either
 * question hands back false instead of true.
 */
import { ITEM_CLASS, Item, ItemClass } from '../../generated/tables';
import { Conduct, game } from '../game';
import { discover } from '../items/identify';
import { digAlong, fireRay, RAY_NAMES, Ray, touchAlong } from '../items/magic';
import { packName } from '../items/names';
import { useUp } from '../items/pack';
import { lightUp, summon } from '../items/reading';
import { Thing } from '../items/thing';
import { refuse, say, spendTurn, useThing } from '../port/story';
import { oneIn } from '../random';
import { withArticle } from '../words';
import { searchAround } from '../world/searching';
import { chooseThing } from './choose-thing';
import { askDirection } from './keys';
import { showAttributes } from './pages';
import { wish } from './wishing';

/**
 * A wand and its matching spell share one ray. -1 means that the kind sends no ray, so callers
 * test for 0 or more.
 */
function rayOf(kind: i32): i32 {
  switch (kind) {
    case Item.WandMagicMissile:
    case Item.SpellMagicMissile:
      return Ray.Missile;
    case Item.WandFire:
    case Item.SpellFireball:
      return Ray.Fire;
    case Item.WandCold:
    case Item.SpellConeOfCold:
      return Ray.Cold;
    case Item.WandSleep:
    case Item.SpellSleep:
      return Ray.Sleep;
    case Item.WandDeath:
    case Item.SpellFingerOfDeath:
      return Ray.Death;
    case Item.WandLightning:
    case Item.SpellChainLightning:
      return Ray.Lightning;
    default:
      return -1;
  }
}

/**
 * A kind excluded here goes to `workAlone`, so the two lists must agree.
 */
function needsDirection(kind: i32): bool {
  return (
    kind != Item.WandLight &&
    kind != Item.WandSecretDoorDetection &&
    kind != Item.WandEnlightenment &&
    kind != Item.WandCreateMonster &&
    kind != Item.WandWishing
  );
}

/**
 * The kind becomes known before it works. Wishing is the default case: a kind newly excluded in
 * `needsDirection` but given no case here would grant a wish.
 */
function workAlone(wand: Thing): void {
  discover(wand.kind);
  switch (wand.kind) {
    case Item.WandLight:
      lightUp(true);
      break;
    case Item.WandSecretDoorDetection:
      // Eight rounds for one charge; a turn of ordinary searching does one.
      for (let i = 0; i < 8; i++) searchAround();
      break;
    case Item.WandEnlightenment:
      say('You feel self-knowledgeable...');
      showAttributes();
      break;
    case Item.WandCreateMonster:
      summon();
      break;
    default:
      game.conduct[Conduct.Wishes]++;
      wish();
  }
}

/** Along a direction, whether a wand or a spell sends it. */
export function sendMagic(kind: i32, dx: i32, dy: i32, dz: i32, count: i32): void {
  // Digging is split off first because `digAlong` takes the vertical part too.
  if (kind == Item.WandDigging || kind == Item.SpellDig) {
    digAlong(dx, dy, dz);
    return;
  }
  const ray = rayOf(kind);
  if (dz != 0) say(dz < 0 ? 'You shoot at the ceiling.' : 'The beetles on the floor fall asleep!');
  else if (ray >= 0) fireRay(ray, dx, dy, count);
  else touchAlong(kind, dx, dy);
}

export function zap(): bool {
  const wand = chooseThing('zap', (thing) => ITEM_CLASS[thing.kind] == ItemClass.Wand);
  if (wand == null) return false;
  if (ITEM_CLASS[wand.kind] != ItemClass.Wand) return refuse('You cannot zap that!');
  // The bonus holds the charges left. At 0, one try in twenty still works and drops the bonus to
  // -1; below 0 nothing ever happens.
  if (wand.bonus <= 0) {
    if (wand.bonus == 0 && oneIn(20)) {
      say('The worn-out wand gives one last spark.');
      useUp(wand);
    } else return spendTurn('Nothing happens.');
  }
  if (!needsDirection(wand.kind)) {
    wand.bonus--;
    workAlone(wand);
    return true;
  }
  const direction = askDirection();
  // The charge is taken only after this answer, so cancelling does not lower the bonus.
  if (direction == null) return false;
  wand.bonus--;
  if (wand.kind == Item.WandNothing) return true;
  const ray = rayOf(wand.kind);
  if (ray >= 0 || wand.kind == Item.WandDigging || wand.kind == Item.WandStriking) discover(wand.kind);
  if (ray >= 0 && direction.dz == 0) say(`The wand sends out ${withArticle(RAY_NAMES[ray])}!`);
  useThing(packName(wand));
  // The 6 matters only to rays; digging and touching ignore it.
  sendMagic(wand.kind, direction.dx, direction.dy, direction.dz, 6);
  return true;
}
