/*
 * Puts a whole front-facing person together as one SVG string, from a spec in which only the skin
 * colour is required. A build supplies the measures, the hand positions follow from them, and the
 * parts are collected from back to front: wings, cape, tail, back hair, resting arm, body, weapon,
 * weapon arm, shield, locks, head. That order does the hiding, so moving a push changes what
 * covers what. The weapon goes under the fist that grips it; a scythe is the exception and comes
 * at the very end.
 */
import { GOLD, STEEL } from '../drawing/materials';
import { INK } from '../drawing/relief';
import { bar, disc, dot, limb, line, mirrored, path } from '../drawing/strokes';
import { tone } from '../drawing/tone';
import { drawWeapon, type Hat, WEAPON_COLOURS, type Weapon } from './figure-gear';
import { drawHead, type Face } from './figure-head';

/** Where the parts of a body sit on the 32-unit grid. */
interface Build {
  headY: number;
  /**
   * A radius. The shoulder and hip values are half widths measured from the middle line at x 16,
   * while arm and leg are the base for stroke widths.
   */
  headSize: number;
  shoulderY: number;
  shoulder: number;
  hipY: number;
  hip: number;
  arm: number;
  leg: number;
}

/**
 * Standing legs end at 27.6 whatever the build, so hipY sets their length: 4.6 units for normal,
 * 2.1 for small and 6.1 for broad.
 */
const BUILDS = {
  normal: { headY: 9.6, headSize: 5.2, shoulderY: 15.2, shoulder: 4.8, hipY: 23, hip: 4, arm: 2.4, leg: 3 },
  small: { headY: 14, headSize: 5.2, shoulderY: 19.4, shoulder: 4.6, hipY: 25.5, hip: 4.2, arm: 2.4, leg: 3 },
  broad: {
    headY: 7.4,
    headSize: 4.3,
    shoulderY: 11.4,
    shoulder: 8,
    hipY: 21.5,
    hip: 5.4,
    arm: 3.9,
    leg: 4.2,
  },
} satisfies Record<string, Build>;

export interface Figure {
  build?: keyof typeof BUILDS;
  skin: string;
  /** The skin's colour when there is none. */
  clothes?: string;
  /** A torso ends at the belt, for those who go on as something else. */
  outfit?: 'tunic' | 'robe' | 'armour' | 'bare' | 'wraps' | 'dress' | 'bones' | 'torso';
  /** Trim, legs and boots are of the same stuff as the rest. */
  oneColour?: boolean;
  trim?: string;
  legs?: string;
  boots?: string;
  hair?: string;
  /**
   * Takes effect only when hair is set.
   */
  hairStyle?: 'short' | 'long' | 'bald' | 'wild' | 'bun' | 'mohawk';
  beard?: string;
  ears?: 'pointed' | 'large' | 'none';
  face?: Face;
  eyes?: string;
  hat?: Hat;
  hatColour?: string;
  horns?: string;
  cape?: string;
  wings?: 'feather' | 'bat';
  wingColour?: string;
  /** A colour, or "skin". */
  tail?: string;
  weapon?: Weapon;
  weaponColour?: string;
  shield?: string;
  twoHeads?: boolean;
}

/**
 * The clothes colour arrives already resolved, so it may equal the skin. Robe, dress, bones and
 * torso return before the common legs are built; bare, wraps, armour and tunic stand on them.
 */
function drawBody(figure: Figure, clothes: string, build: Build): string {
  const x = 16;
  const { shoulderY, shoulder, hipY, hip, leg, arm } = build;
  // An explicit colour wins, then oneColour, then a tone of the clothes. Legs and boots follow the
  // same order, except that boots end in a fixed colour.
  const trim = figure.trim ?? (figure.oneColour ? clothes : tone(clothes, -0.35));
  const legs = figure.legs ?? (figure.oneColour ? clothes : tone(clothes, -0.3));
  const boots = figure.boots ?? (figure.oneColour ? clothes : '#4a3428');
  const outfit = figure.outfit ?? 'tunic';
  const torso = `M${x - shoulder} ${shoulderY}Q${x} ${shoulderY - 1.4} ${x + shoulder} ${shoulderY}L${x + hip} ${hipY}H${x - hip}Z`;
  if (outfit === 'robe' || outfit === 'dress') {
    // With a hip of 4, a robe goes from a half width of 4 at the waist to 6.6 at the hem, and a
    // dress from 3.2 to 7.4.
    const flare = outfit === 'robe' ? 2.6 : 3.4;
    const waist = outfit === 'dress' ? hip - 0.8 : hip;
    return (
      path(
        `M${x - shoulder} ${shoulderY}Q${x} ${shoulderY - 1.4} ${x + shoulder} ${shoulderY}L${x + waist} ${hipY - 3}L${x + hip + flare} 29.6Q${x} 31 ${x - hip - flare} 29.6L${x - waist} ${hipY - 3}Z`,
        clothes,
      ) +
      bar(x - waist, hipY - 3.4, waist * 2, 1.3, trim) +
      bar(x - 0.6, hipY - 1.4, 1.2, 29.8 - hipY + 1.4, trim)
    );
  }
  if (outfit === 'bones') {
    return (
      limb(`M${x - 2} ${hipY}V29.4M${x + 2} ${hipY}V29.4`, clothes, 1.5) +
      limb(`M${x} ${shoulderY}V${hipY}`, clothes, 1.5) +
      limb(
        `M${x - shoulder + 1} ${shoulderY + 1}H${x + shoulder - 1}M${x - shoulder + 1.2} ${shoulderY + 3.4}H${x + shoulder - 1.2}M${x - 2.4} ${hipY}H${x + 2.4}`,
        clothes,
        1.2,
      )
    );
  }
  if (outfit === 'torso')
    return path(torso, clothes) + bar(x - hip - 0.2, hipY - 2, hip * 2 + 0.4, 1.5, trim);
  const skinLegs = outfit === 'bare' ? figure.skin : legs;
  // Keeps the outer edge of a leg within the hip: 4 - 1.5 = 2.5, plus half of the 2.6 stroke,
  // gives 3.8.
  const half = hip - leg / 2;
  const stand =
    limb(`M${x - half} ${hipY}V27.6M${x + half} ${hipY}V27.6`, skinLegs, leg - 0.4) +
    limb(
      `M${x - half - 0.5} 28.8H${x - half + 0.4}M${x + half - 0.4} 28.8H${x + half + 0.5}`,
      outfit === 'bare' || outfit === 'wraps' ? tone(figure.skin, -0.15) : boots,
      2,
    );
  const chest = path(torso, outfit === 'bare' ? figure.skin : clothes);
  // Here the chest and legs take the skin colour, and clothes colours just the cloth round the
  // hips, painted last so that it covers the tops of the legs.
  if (outfit === 'bare') {
    return (
      stand +
      chest +
      path(
        `M${x - hip - 0.3} ${hipY - 2}H${x + hip + 0.3}L${x + hip + 0.4} ${hipY + 2.4}L${x} ${hipY + 3.4}L${x - hip - 0.4} ${hipY + 2.4}Z`,
        clothes,
      )
    );
  }
  if (outfit === 'wraps') {
    return (
      stand +
      chest +
      line(
        `M${x - shoulder + 0.6} ${shoulderY + 2.6}L${x + shoulder - 0.6} ${shoulderY + 1.4}M${x - shoulder + 1} ${shoulderY + 5}L${x + shoulder - 1} ${shoulderY + 4.2}M${x - hip + 0.2} ${hipY - 0.6}L${x + hip} ${hipY - 1.6}`,
        INK,
        0.55,
      )
    );
  }
  const belt = bar(x - hip - 0.2, hipY - 2, hip * 2 + 0.4, 1.5, trim) + dot(x, hipY - 1.2, 0.9, GOLD);
  if (outfit === 'armour') {
    return (
      stand +
      chest +
      line(`M${x} ${shoulderY + 0.6}V${hipY - 2}`, INK, 0.5) +
      disc(x - shoulder, shoulderY + 0.9, arm * 0.85, clothes) +
      disc(x + shoulder, shoulderY + 0.9, arm * 0.85, clothes) +
      belt
    );
  }
  return stand + chest + belt;
}

/**
 * The x values are fixed and describe the left wing; only the heights follow the shoulder. A kind
 * other than 'bat' gets feathers.
 */
function drawWings(figure: Figure, shoulderY: number): string {
  const colour = figure.wingColour ?? (figure.wings === 'bat' ? '#7a2a30' : '#f4f0e4');
  const half =
    figure.wings === 'bat'
      ? path(
          `M14 ${shoulderY + 3}Q9 ${shoulderY - 8} 1.6 ${shoulderY - 9}Q2.8 ${shoulderY - 4} 1.6 ${shoulderY + 4}Q4 ${shoulderY + 2.4} 5.4 ${shoulderY + 6}Q7.4 ${shoulderY + 3.4} 9.4 ${shoulderY + 7}Z`,
          colour,
        )
      : path(
          `M14 ${shoulderY + 4}Q11 ${shoulderY - 9} 3 ${shoulderY - 10}Q1 ${shoulderY - 4} 2.6 ${shoulderY + 1}L4 ${shoulderY + 1.6}Q3.4 ${shoulderY + 4} 5 ${shoulderY + 6}L6.6 ${shoulderY + 5.6}Q7 ${shoulderY + 9} 9.6 ${shoulderY + 10}Z`,
          colour,
        );
  return half + mirrored(half);
}

/** A standing person, from a gnome to a giant, seen from the front. */
export function figure(spec: Figure): string {
  const build: Build = BUILDS[spec.build ?? 'normal'];
  const x = 16;
  const clothes = spec.clothes ?? spec.skin;
  const { headY, headSize, shoulderY, shoulder, arm, hipY } = build;
  // An armed hand is placed from the shoulder, an empty one from the hip: 21.2 against 22.6 in the
  // normal build.
  const handY = spec.weapon ? shoulderY + 6 : hipY - 0.4;
  // A weapon also moves the hand 1.4 further out: 24.2 in the normal build instead of 22.8, which
  // mirrors restX at 9.2.
  const handX = x + shoulder + arm * 0.5 + (spec.weapon ? 2.2 : 0.8);
  const restX = x - shoulder - arm * 0.5 - 0.8;
  const sleeve =
    spec.outfit === 'bare' ? spec.skin : spec.outfit === 'bones' ? clothes : tone(clothes, -0.08);
  const armWidth = spec.outfit === 'bones' ? 1.3 : arm;
  const layers: string[] = [];
  if (spec.wings) layers.push(drawWings(spec, shoulderY));
  if (spec.cape) {
    layers.push(
      path(
        `M${x - shoulder} ${shoulderY - 1}H${x + shoulder}L${x + shoulder + 3.6} 28.6Q${x} 30.6 ${x - shoulder - 3.6} 28.6Z`,
        spec.cape,
      ),
    );
  }
  if (spec.tail) {
    const tail = spec.tail === 'skin' ? spec.skin : spec.tail;
    layers.push(limb(`M${x - 2} ${hipY}Q${x - 10} ${hipY + 7} ${x - 11.6} ${hipY - 2}`, tail, 1.5));
  }
  // The mass of hair behind the head, so it must precede body and head. Long hair gets its front
  // locks later, over the shoulders.
  if (spec.hair && (spec.hairStyle === 'long' || spec.hairStyle === 'wild')) {
    const spread = spec.hairStyle === 'wild' ? 2.6 : 0.9;
    layers.push(
      path(
        `M${x - headSize} ${headY - 2}L${x - headSize - spread} ${headY + headSize + 3}H${x + headSize + spread}L${x + headSize} ${headY - 2}Z`,
        spec.hair,
      ),
    );
  }
  layers.push(
    limb(`M${x - shoulder + 0.4} ${shoulderY + 1.2}L${restX} ${hipY - 1.4}`, sleeve, armWidth),
    dot(restX, hipY - 0.6, armWidth * 0.62, spec.skin),
  );
  layers.push(drawBody(spec, clothes, build));
  // The colour comes from the spec, then from the weapon's own default, then STEEL, so a bow
  // without weaponColour gets '#a8743c'.
  const weapon = spec.weapon
    ? drawWeapon(spec.weapon, handX + 0.6, handY, spec.weaponColour ?? WEAPON_COLOURS[spec.weapon] ?? STEEL)
    : '';
  // A scythe's blade reaches over its bearer's head.
  if (spec.weapon !== 'scythe') layers.push(weapon);
  // The arm and fist follow the weapon, so the fist closes over the shaft.
  layers.push(
    limb(`M${x + shoulder - 0.4} ${shoulderY + 1.2}L${handX} ${handY - 0.4}`, sleeve, armWidth),
    disc(handX + 0.4, handY, armWidth * 0.6, spec.skin),
  );
  if (spec.shield)
    layers.push(
      path(
        `M${restX - 3.4} ${hipY - 7}Q${restX} ${hipY - 8.4} ${restX + 3.4} ${hipY - 7}Q${restX + 3.8} ${hipY - 0.6} ${restX} ${hipY + 2.2}Q${restX - 3.8} ${hipY - 0.6} ${restX - 3.4} ${hipY - 7}Z`,
        spec.shield,
      ),
      dot(restX, hipY - 3.2, 1.2, GOLD),
    );
  // Locks on both sides of the face.
  if (spec.hair && spec.hairStyle === 'long') {
    const r = headSize;
    const lock = path(
      `M${x - r + 0.6} ${headY - 1}Q${x - r - 1.4} ${headY + 3} ${x - r + 0.2} ${headY + r + 3.6}L${x - r + 2.8} ${headY + r + 1}L${x - r + 2} ${headY + 1}Z`,
      spec.hair,
    );
    layers.push(lock, mirrored(lock));
  }
  // Both heads are drawn from the same spec; the right one is painted over the left and sits 0.4
  // higher.
  if (spec.twoHeads)
    layers.push(drawHead(spec, x - 4.6, headY + 0.4, headSize), drawHead(spec, x + 4.6, headY, headSize));
  else layers.push(drawHead(spec, x, headY, headSize));
  // Painting the scythe this late puts its shaft over the fist drawn earlier, so the fist is drawn
  // once more on top.
  if (spec.weapon === 'scythe') layers.push(weapon, disc(handX + 0.4, handY, armWidth * 0.6, spec.skin));
  return layers.join('');
}
