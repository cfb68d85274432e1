/*
 * Paints each trap onto a slab of floor by changing the slab's colour, relief, gloss and glow in
 * place. Vector shapes are stamped or engraved, while soft things such as fumes, water and heat
 * are worked out pixel by pixel. Each step acts on what the earlier ones left, so hollows and
 * grooves come before whatever lies over them. Two painters serve as the base of others: the pit
 * for the spiked pit, the pressure plate for arrows and darts. The table holds functions, so the
 * painting waits until a picture is asked for.
 */
import { icon } from '../../drawing/icon';
import { createRandom, INK } from '../../drawing/relief';
import { tone } from '../../drawing/tone';
import { noise, smoothstep } from '../painting/fields';
import { engrave, type Surface, shade, stamp, tint } from '../painting/surface';
import { boards, OAK } from './doors';
import { addGrate, dig, GROUND, MIDDLE, onSlab, slab } from './ground';

const IRON = '#5a5a66';
/**
 * Attributes to paste inside an opening tag. A shape that uses them must not have a stroke of its
 * own, because an attribute may not occur twice in one tag.
 */
const outline = `stroke="${INK}" stroke-width="1"`;

/**
 * The spiked pit starts from this one, so a change to the size or depth here shows there as well.
 */
function pit(): Surface {
  const surface = slab();
  dig(surface, { radius: 41, depth: 13, floor: '#33261c', squash: 1.1 });
  return surface;
}

function spikedPit(): Surface {
  const surface = pit();
  // Feet of the spikes, row by row from the top. Each point stands 20 above its foot, so the lower
  // rows have to be painted later to stand in front.
  const spikes = [
    [38, 50],
    [56, 44],
    [74, 50],
    [46, 68],
    [66, 68],
    [56, 84],
  ]
    .map(
      ([x, y]) =>
        `<path d="M${x - 5} ${y}Q${x} ${y + 3} ${x + 5} ${y}L${x} ${y - 20}Z" fill="#b9b3a6" ${outline}/><path d="M${x} ${y - 18}L${x + 4} ${y}L${x} ${y + 1}Z" fill="#6a645c"/>`,
    )
    .join('');
  stamp(surface, spikes, { lift: 5, round: 1 });
  return surface;
}

function hole(): Surface {
  const surface = slab();
  dig(surface, { radius: 44, depth: 22, floor: '#050407', squash: 1.04 });
  return surface;
}

/** A plate that gives way under a foot, and the slit from which something flies. */
function pressurePlate(): Surface {
  // Arrow and dart trap both build on this and rely on where the iron housing lies: x 8 to 30 and
  // y 36 to 78. Their openings have to move with it.
  const surface = slab();
  stamp(surface, `<rect x="44" y="30" width="54" height="54" rx="2" fill="#837867" ${outline}/>`, {
    lift: 2.6,
    round: 1,
  });
  // The ring shares its centre with the plate: 44 + 54 / 2 = 71 across and 30 + 54 / 2 = 57 down.
  engrave(surface, '<circle cx="71" cy="57" r="15" fill="none" stroke="#000" stroke-width="2"/>', 1.4, 0.35);
  stamp(surface, `<rect x="8" y="36" width="22" height="42" rx="3" fill="${IRON}" ${outline}/>`, {
    lift: 4,
    round: 1,
    gloss: 0.3,
  });
  return surface;
}

function arrowTrap(): Surface {
  const surface = pressurePlate();
  // The negative lift sinks the slit into the housing, leaving 7 pixels of iron on the left and
  // right and 6 above and below.
  stamp(surface, '<path d="M15 42H23V72H15Z" fill="#0a080c"/>', { lift: -6, level: true, round: 0 });
  // A stroked line cannot have an outline, so the shaft is drawn twice: 6 wide in ink, then 3.6
  // wide in wood, which leaves a rim of 1.2 on both sides.
  const arrow = `<path d="M24 60L82 52" stroke="${INK}" stroke-width="6"/><path d="M24 60L82 52" stroke="#a87848" stroke-width="3.6"/><path d="M80 45L99 49.6L82 59Z" fill="#c3c7d2" ${outline}/><path d="M22 53L36 51L40 57.6L36 65L22 67L27 60Z" fill="#b23a34" ${outline}/>`;
  stamp(surface, arrow, { lift: 5, round: 1, gloss: 0.2 });
  return surface;
}

function dartTrap(): Surface {
  const surface = pressurePlate();
  const holes = [45, 57, 69].map((y) => `<circle cx="19" cy="${y}" r="4" fill="#0a080c"/>`).join('');
  stamp(surface, holes, { lift: -6, level: true, round: 0 });
  // Drawn along the x axis about its own origin, then turned, then moved, as SVG applies the last
  // transform first. A negative turn lifts the tip: the dart at (80, 70) turned by -24 ends near
  // (98, 62).
  const dart = (x: number, y: number, turn: number) =>
    `<g transform="translate(${x} ${y}) rotate(${turn})"><path d="M-14 0H10" stroke="${INK}" stroke-width="5.6"/><path d="M-14 0H10" stroke="#c39a48" stroke-width="3.4"/><path d="M9 -3.6L20 0L9 3.6Z" fill="#ccd0da" ${outline}/><path d="M-18 -6L-8 -1V1L-18 6L-15 0Z" fill="#3f7a4a" ${outline}/></g>`;
  stamp(surface, dart(54, 42, 8) + dart(80, 70, -24), { lift: 5, round: 1, gloss: 0.2 });
  return surface;
}

/** Rocks that have come down before, and cracks where they hit. */
function fallenRocks(): Surface {
  const surface = slab();
  // Four cracks start at (56, 60), where the big rocks come to lie. The fifth branches off at (78,
  // 84), a bend of the second.
  const cracks = 'M56 60L34 78L20 80M56 60L78 84L80 100M56 60L90 52L104 58M56 60L50 28L36 12M78 84L96 90';
  engrave(surface, `<path d="${cracks}" fill="none" stroke="#000" stroke-width="1.8"/>`, 2.4, 0.6);
  // One seeded sequence serves all the rocks, and each takes nine numbers from it. Adding or
  // reordering a rock therefore changes the shape and shade of those after it.
  const random = createRandom(351);
  const rock = (x: number, y: number, size: number) => {
    const corners = Array.from({ length: 8 }, (_, i) => {
      // Corners lie at 0.8 to 1.15 times the size, so a rock of size 15 reaches between 12 and
      // about 17 pixels, and less up and down because of the 0.86.
      const reach = size * (0.8 + random() * 0.35);
      const angle = (i / 8) * Math.PI * 2;
      return `${x + Math.cos(angle) * reach} ${y + Math.sin(angle) * reach * 0.86}`;
    });
    const colour = tone('#a0917c', (random() - 0.6) * 0.3);
    // Three edges meet a little up and left of the centre, which makes the flat outline look like
    // a block with facets.
    const ridge = `M${corners[5]}L${x - size * 0.1} ${y - size * 0.1}L${corners[1]}M${x - size * 0.1} ${y - size * 0.1}L${corners[3]}`;
    return `<path d="M${corners.join('L')}Z" fill="${colour}" ${outline}/><path d="${ridge}" fill="none" stroke="${tone(colour, -0.35)}" stroke-width="1.2"/>`;
  };
  stamp(surface, rock(30, 34, 7) + rock(88, 78, 8) + rock(26, 88, 5) + rock(92, 30, 4.6), {
    lift: 6,
    round: 2,
  });
  stamp(surface, rock(44, 62, 15) + rock(74, 58, 13), { lift: 10, round: 4 });
  // Stamped by itself after the other two because it overlaps both of them.
  stamp(surface, rock(58, 44, 14), { lift: 9, round: 4 });
  return surface;
}

/** Two boards that somebody has laid over a gap. */
function squeakyBoard(): Surface {
  const surface = slab();
  // The boards are painted over an area as large as the ground, so one index fits both surfaces.
  // Only colour and relief are copied, and only inside the window from (8, 24) up to (104, 88).
  const wood = boards(GROUND, 7, OAK, true);
  for (let y = 24; y < 88; y++) {
    for (let x = 8; x < 104; x++) {
      const i = y * GROUND.width + x;
      for (let at = i * 3; at < i * 3 + 3; at++) surface.colour[at] = wood.colour[at];
      // The one in the middle has warped.
      const isWarped = y >= 48 && y < 64;
      // The warped band rises from left to right: 2 above the wood's own relief at x 8, about 8.7
      // at x 103. The rest lies an even 2 higher.
      surface.relief[i] = wood.relief[i] + (isWarped ? 2 + (x - 8) * 0.07 : 2);
      if (isWarped) shade(surface, i, 1.12);
    }
  }
  // Two rows of nails for the upper part, one for the warped band and two for the lower part, each
  // 7 pixels in from the ends of the wood.
  const nails = [32, 40, 56, 72, 80]
    .flatMap((y) => [15, 97].map((x) => `<circle cx="${x}" cy="${y}" r="1.9" fill="#8b8b96"/>`))
    .join('');
  stamp(surface, nails, { lift: 1.2, round: 0, gloss: 0.5 });
  return surface;
}

function landMine(): Surface {
  const surface = slab();
  // The shallow hollow is wider than the mine, 36 against 29, so a ring of dug earth stays visible
  // around it.
  dig(surface, { radius: 36, depth: 4, floor: '#4a3a2c' });
  stamp(surface, `<circle cx="56" cy="56" r="29" fill="#5c6048" ${outline}/>`, {
    lift: 8,
    round: 4,
    gloss: 0.25,
  });
  // Eight studs, 45 degrees apart on a radius of 21. They cover 18.4 to 23.6 from the middle and
  // so fit between the inner disc of 13 and the rim at 29.
  const studs = Array.from(
    { length: 8 },
    (_, i) =>
      `<circle cx="${56 + Math.cos((i * Math.PI) / 4) * 21}" cy="${56 + Math.sin((i * Math.PI) / 4) * 21}" r="2.6" fill="#8c8f74" ${outline}/>`,
  ).join('');
  stamp(surface, `<circle cx="56" cy="56" r="13" fill="#6d7054" ${outline}/>${studs}`, {
    lift: 2.4,
    round: 1,
  });
  stamp(surface, `<circle cx="56" cy="56" r="6.6" fill="#c23a2c" ${outline}/>`, {
    lift: 4,
    round: 2,
    gloss: 0.8,
  });
  return surface;
}

/** A ball of stone at the upper end of its track. */
function rollingBoulder(): Surface {
  const surface = slab();
  const track = '<path d="M30 112Q36 84 60 50" fill="none" stroke="#000" stroke-width="32"/>';
  engrave(surface, track, 4, 0.3);
  const rock = noise(GROUND, 30, 352, 4);
  const radius = 31;
  for (let i = 0; i < rock.length; i++) {
    const [x, y] = [(i % GROUND.width) - 62, Math.floor(i / GROUND.width) - 44];
    // This is the square of the ball's height above its middle plane: 961 in the centre, 0 at the
    // rim and negative outside, where the root below would fail.
    const height = radius * radius - x * x - y * y;
    if (height <= 0) continue;
    // The fade from 0 to 60 takes up only about the outermost pixel of the radius and softens the
    // edge.
    tint(surface, i, '#92877a', smoothstep(0, 60, height));
    shade(surface, i, 1 + rock[i] * 0.3);
    // The relief is replaced, not added to, so the groove of the track does not show through the
    // ball.
    surface.relief[i] = Math.sqrt(height) * 0.75 + rock[i] * 2.4;
  }
  return surface;
}

/** Something heavy and sweet comes out of the ground. */
function gasVent(): Surface {
  const surface = slab();
  addGrate(surface, 46);
  const fumes = noise(GROUND, 46, 353, 4);
  for (let i = 0; i < fumes.length; i++) {
    const fromMiddle = Math.hypot((i % GROUND.width) - MIDDLE, Math.floor(i / GROUND.width) - MIDDLE);
    // The cloud thins with the distance from the middle. Where the noise is 0 it ends at 0.34 *
    // 120, about 41 pixels out; higher noise carries it further. It never covers more than 0.55.
    const cloud = smoothstep(0, 0.55, fumes[i] + 0.34 - fromMiddle / 120) * 0.55;
    tint(surface, i, '#b3a6e6', cloud);
    // Taking the greater value keeps any glow that the grate already has.
    surface.glow[i] = Math.max(surface.glow[i], cloud * 0.6);
  }
  return surface;
}

/** A leaking pipe over a rusty puddle. */
function waterTrap(): Surface {
  const surface = slab();
  const ragged = noise(GROUND, 34, 354);
  const ripples = noise(GROUND, 16, 355, 2);
  for (let i = 0; i < ragged.length; i++) {
    const [x, y] = [(i % GROUND.width) - 58, Math.floor(i / GROUND.width) - 62];
    // Stretching y by 1.25 makes the puddle wider than it is high, and the noise frays its edge.
    // Rust and water use the same measure, so the rust follows the shore.
    const edge = Math.hypot(x, y * 1.25) + ragged[i] * 16;
    tint(surface, i, '#8a4a24', (1 - smoothstep(36, 46, edge)) * 0.7);
    // Water is full up to 33 and gone at 36, while the rust fades from 36 to 46 and so shows as a
    // rim.
    const wet = 1 - smoothstep(33, 36, edge);
    if (wet === 0) continue;
    tint(surface, i, '#2f6d8c', wet * 0.85);
    // Blending by wet lets the slab run into the water without a step. The sine makes rings about
    // 16 pixels apart.
    surface.relief[i] = surface.relief[i] * (1 - wet) + wet * (-1 + Math.sin(edge / 2.6) * 0.5 + ripples[i]);
    surface.gloss[i] = wet * 0.9;
  }
  const pipe = `<path d="M40 0H62V22H40Z" fill="#7c5a44" ${outline}/><path d="M36 18H66V28H36Z" fill="#94694c" ${outline}/>`;
  stamp(surface, pipe, { lift: 8, round: 3, gloss: 0.3 });
  stamp(surface, '<path d="M46 28H56L54 58Q51 64 48 58Z" fill="#8fd0e4"/>', {
    lift: 2,
    round: 1,
    gloss: 0.9,
    glow: 0.3,
  });
  return surface;
}

function fireTrap(): Surface {
  const surface = slab('#5c5048');
  addGrate(surface, 54, '#ff8a24');
  for (let i = 0; i < surface.relief.length; i++) {
    const fromMiddle = Math.hypot((i % GROUND.width) - MIDDLE, Math.floor(i / GROUND.width) - MIDDLE);
    // The fourth power keeps the heat nearly even inside and drops it quickly outside: 0.38 at 21
    // pixels, 0.15 at 42, almost nothing at 63.
    const heat = Math.exp(-((fromMiddle / 42) ** 4)) * 0.4;
    tint(surface, i, '#d4501a', heat);
    surface.glow[i] = Math.max(surface.glow[i], heat);
  }
  // The foot of the flame is at the origin, so scaling leaves it standing at (x, y) and only the
  // tip moves.
  const flame = (x: number, y: number, size: number) =>
    `<g transform="translate(${x} ${y}) scale(${size})"><path d="M0 0Q-11 -6 -7 -18Q-4 -14 -3 -17Q-5 -27 2 -34Q2 -25 6 -21Q8 -24 7 -27Q14 -14 8 -4Q5 0 0 0Z" fill="#f0641c"/><path d="M0 -1Q-6 -6 -3 -14Q0 -11 1 -20Q7 -12 4 -5Q3 -1 0 -1Z" fill="#ffc23c"/><path d="M0 -2Q-3 -6 0 -11Q4 -6 0 -2Z" fill="#fff4c0"/></g>`;
  stamp(
    surface,
    flame(36, 50, 0.8) + flame(74, 48, 0.9) + flame(42, 84, 1) + flame(70, 88, 0.85) + flame(56, 70, 1.3),
    {
      lift: 0,
      round: 0,
      glow: 1,
    },
  );
  return surface;
}

/** A hatch that is not as shut as it looks. */
function trapDoor(): Surface {
  const surface = slab();
  stamp(surface, `<rect x="13" y="13" width="86" height="86" rx="2" fill="#5d422c" ${outline}/>`, {
    lift: 2.6,
    round: 1,
  });
  // The black shaft leaves 7 pixels of frame on every side. It is sunk before the leaves, which
  // then cover all but a gap.
  stamp(surface, '<rect x="20" y="20" width="72" height="72" fill="#08060a"/>', {
    lift: -16,
    level: true,
    round: 0,
  });
  // Six planks of 12 fill the opening's 72 exactly. The step of 3 through four colours gives 0, 3,
  // 2, 1, 0, 3, so neighbours never share an entry.
  const leaf = (y: number, height: number) =>
    [20, 32, 44, 56, 68, 80]
      .map(
        (x, i) =>
          `<rect x="${x}" y="${y}" width="12" height="${height}" fill="${OAK[(i * 3) % 4]}" stroke="${INK}" stroke-width="0.9"/>`,
      )
      .join('');
  stamp(surface, leaf(20, 33), { lift: 2, level: true, round: 1 });
  // The upper leaf ends at 53 and this one starts at 64, lower down, so 11 pixels of darkness stay
  // open between them.
  stamp(surface, leaf(64, 28), { lift: -5, level: true, round: 1 });
  const hinge = (y: number) =>
    [30, 82]
      .map((x) => `<path d="M${x - 4} ${y}H${x + 4}V${y + 17}H${x - 4}Z" fill="${IRON}" ${outline}/>`)
      .join('');
  stamp(surface, hinge(15), { lift: 2.4, round: 1, gloss: 0.35 });
  stamp(surface, `<circle cx="56" cy="45" r="4.4" fill="none" stroke="#b59a54" stroke-width="2.4"/>`, {
    lift: 2,
    round: 0,
    gloss: 0.5,
  });
  return surface;
}

/** Somebody of stone, with a light about his feet that no stone has. */
function statueTrap(): Surface {
  const surface = slab('#57535e');
  const circle = `<circle cx="56" cy="56" r="47" fill="none" stroke="#d070e0" stroke-width="3"/>`;
  engrave(surface, circle, 2, 0);
  // The same circle is used for groove and light, so the glow lies exactly in the cut.
  stamp(surface, circle, { lift: 0, round: 0, glow: 0.9 });
  const figure = icon('stone-bust', '#b4aea2', { at: [5, 4, 22] });
  stamp(surface, `<g transform="scale(3.5)">${figure}</g>`, { lift: 9, round: 3 });
  return surface;
}

/**
 * The keys are picture names. The two entries made with onSlab draw their icons as the module
 * loads.
 */
export const TRAPS: Readonly<Record<string, () => Surface>> = {
  TRAP_ARROW: arrowTrap,
  DART_TRAP: dartTrap,
  FALLING_ROCK_TRAP: fallenRocks,
  SQUEAKY_BOARD: squeakyBoard,
  TRAP_BEAR: onSlab(icon('wolf-trap', '#9a9ea8', { at: [3, 3, 26] }), { lift: 5, round: 2, gloss: 0.3 }),
  LAND_MINE: landMine,
  ROLLING_BOULDER_TRAP: rollingBoulder,
  GAS_TRAP: gasVent,
  TRAP_WATER: waterTrap,
  TRAP_FIRE: fireTrap,
  TRAP_PIT: pit,
  SPIKED_PIT: spikedPit,
  HOLE: hole,
  TRAP_DOOR: trapDoor,
  STATUE_TRAP: statueTrap,
  WEB_TRAP: onSlab(icon('spider-web', '#d9dbe2', { at: [0.6, 0.6, 30.8] }), { lift: 2, round: 0 }),
};
