// Amendments to the renderer's own material shaders. They hook in at the includes that every such shader has.

/** The uniforms that all patched materials share, and the light that follows from them. */
const SHARED_DECLARATIONS = /* glsl */ `
varying vec3 vVignettePosition;
uniform vec3 uLightingCenter;
uniform float uLightingRadius;
uniform float uFalloffPower;
uniform float uMaxDarkAlpha;
uniform bool uIsFpsMode;

float vignetteLight() {
  float distanceShare = clamp(distance(vVignettePosition.xy, uLightingCenter.xy) / uLightingRadius, 0.0, 1.0);
  return 1.0 - pow(distanceShare, uIsFpsMode ? uFalloffPower * 0.5 : uFalloffPower) * uMaxDarkAlpha;
}
`;

/**
 * Seen from above, the upper edge of a wall would hide the feet of who stands behind it, so there a sprite counts as
 * nearer than it is.
 */
export const SPRITE_DEPTH = /* glsl */ `
if (!uIsFpsMode) {
  vec4 nearer = projectionMatrix * vec4(mvPosition.xyz * (1.0 - 1.05 / length(mvPosition.xyz)), 1.0);
  gl_Position.z = nearer.z / nearer.w * gl_Position.w;
}
`;

/** A sprite's whole picture takes the place of its centre, so that it darkens evenly. */
const SPRITE_POSITION = /* glsl */ `
vVignettePosition = modelMatrix[3].xyz;
${SPRITE_DEPTH}
`;

/**
 * Interpolated between vertices, so each fragment gets its own place in the world and a large face
 * darkens gradually. It needs transformed, the vertex in the mesh's own space, which is ready by
 * the time of the projection include.
 */
const MESH_POSITION = /* glsl */ `
vVignettePosition = (modelMatrix * vec4(transformed, 1.0)).xyz;
`;

/** The colour of a sprite's material never tints it: its green channel tells how strongly the sprite flashes. */
const SPRITE_FLASH = /* glsl */ `
float flashAmount = clamp(1.0 - diffuse.g, 0.0, 1.0);
vec4 diffuseColor = vec4(vec3(1.0), opacity);
`;

/**
 * Looks at the brightest of the three colour channels and not at opacity, so one channel above the
 * threshold is enough to keep a fragment. It has to follow the map include, where the texture's
 * colour enters diffuseColor.
 */
const EMPTY_TEXEL_GUARD = /* glsl */ `
#ifdef USE_MAP
  if (max(max(diffuseColor.r, diffuseColor.g), diffuseColor.b) < 0.0019607843) discard;
#endif
`;

/**
 * Needs flashAmount, which SPRITE_FLASH declares, so the two go into a shader together. A material
 * colour with green 0.25 gives a flashAmount of 0.75, and the picture turns three quarters red.
 */
export const SPRITE_FLASH_COLOR = /* glsl */ `
gl_FragColor.rgb = mix(gl_FragColor.rgb, vec3(1.0, 0.0, 0.0), flashAmount);
`;

/**
 * With the patch's starting values (radius 20, power 1.08, darkness 0.68), a fragment 10 units
 * from the centre keeps 1 - 0.5^1.08 * 0.68, about 0.68 of its colour. First person halves the
 * power, so darkness sets in sooner: about 0.53 is left at the same distance.
 */
const VIGNETTE = /* glsl */ `
gl_FragColor.rgb *= vignetteLight();
`;

/** Light per vertex: within a face no larger than a cell, it changes so little that the corners tell it. */
const CORNER_VIGNETTE = {
  declaration: 'varying float vVignetteLight;\n',
  vertex: 'vVignetteLight = vignetteLight();\n',
  fragment: 'gl_FragColor.rgb *= vVignetteLight;\n',
};

/**
 * The sheen reads the blood's opacity in four rings, at 1, 3, 9 and 15 grid pixels, which makes 16
 * texture reads per fragment. Drops in opacity towards the rings mark the rim; where there are
 * none, it is the inside of a pool. The exponents 1.3157895 and 0.76 undo each other, so opacity
 * 0.6 at strength 1.5 becomes about 0.88 at strength 2.5, a compensation of about 1.47. All
 * changes to the colour are scaled by pool, which is 0 up to opacity 0.55; SHEEN relies on that
 * when it skips such fragments.
 */
const SHEEN_DECLARATIONS = /* glsl */ `
uniform float uBloodGroundStrength;
uniform float uBloodGroundSpecularReferenceStrength;
uniform vec2 uBloodGroundSpecularEffectTexelSize;

#ifdef USE_MAP
float sheenHash(vec2 point) {
  vec3 h = fract(point.xyx * 0.1031);
  h += dot(h, h.yzx + 33.33);
  return fract((h.x + h.y) * h.z);
}

float sheenNoise(vec2 pixel, float scale, float seed) {
  vec2 point = pixel * scale + vec2(seed, 1.37 * seed);
  vec2 corner = floor(point);
  vec2 part = point - corner;
  vec2 weight = part * part * (3.0 - 2.0 * part);
  return mix(
    mix(sheenHash(corner), sheenHash(corner + vec2(1.0, 0.0)), weight.x),
    mix(sheenHash(corner + vec2(0.0, 1.0)), sheenHash(corner + vec2(1.0, 1.0)), weight.x),
    weight.y
  );
}

float bloodAlpha(vec2 offset) {
  return texture2D(map, vMapUv + offset).a;
}

/** Opacity to the right, left, above and below. */
vec4 bloodAlphaRing(vec2 reach) {
  return vec4(
    bloodAlpha(vec2(reach.x, 0.0)),
    bloodAlpha(vec2(-reach.x, 0.0)),
    bloodAlpha(vec2(0.0, reach.y)),
    bloodAlpha(vec2(0.0, -reach.y))
  );
}

/** How far the blood thins out on average towards a ring around the fragment. */
float bloodDrop(float alpha, vec2 reach) {
  return max(alpha - dot(bloodAlphaRing(reach), vec4(0.25)), 0.0);
}

/** Pooled blood is darker and redder where it is deep, and shines on its surface and along its rim. */
vec3 applyBloodSheen(vec3 color, float opacityHere) {
  float alpha = clamp(opacityHere, 0.0, 1.0);
  vec2 texel = max(uBloodGroundSpecularEffectTexelSize, vec2(0.000001));
  vec2 pixel = vMapUv / texel;

  // What the blood's opacity would be at the strength that the sheen was tuned for.
  float visibility = smoothstep(0.004, 0.04, alpha);
  float safeAlpha = max(alpha, 0.001);
  float density = pow(clamp(safeAlpha / 0.94, 0.0, 1.0), 1.3157895) / max(uBloodGroundStrength, 0.001);
  float referenceAlpha = pow(clamp(density * uBloodGroundSpecularReferenceStrength, 0.0, 1.0), 0.76) * 0.94;
  float compensation = clamp(referenceAlpha / safeAlpha, 1.0, 2.25);

  float broad = sheenNoise(pixel, 0.04, 37.0);
  float pooled = mix(sheenNoise(pixel, 0.1075, 13.0), broad, 0.38);
  float depth = sheenNoise(pixel, 0.023, 71.0);

  vec4 immediate = bloodAlphaRing(texel);
  float lowest = min(min(immediate.x, immediate.y), min(immediate.z, immediate.w));
  float innerDrop = max(alpha - lowest, 0.0);
  vec2 fade = texel * 3.0;
  float nearDrop = bloodDrop(alpha, fade);
  float midDrop = bloodDrop(alpha, fade * 3.0);
  float farDrop = bloodDrop(alpha, fade * 5.0);
  // Rings of its own would take a third more time and show no difference.
  float rimDrop = uIsFpsMode ? 0.5 * (nearDrop + midDrop) : midDrop;

  float edgeReach = 0.52 * smoothstep(0.02, 0.22, nearDrop)
    + 0.32 * smoothstep(0.02, 0.22, midDrop)
    + 0.16 * smoothstep(0.02, 0.22, farDrop);
  float interiorFade = smoothstep(0.0, 1.0, clamp(1.0 - edgeReach, 0.0, 1.0));
  float pool = smoothstep(0.55, 0.9, alpha);
  float pooledSheen = pool * (0.026 + 0.012 * depth);
  float edgeTension = 0.52 * smoothstep(0.03, 0.16, clamp(innerDrop * compensation, 0.0, 1.0))
    + 0.35 * smoothstep(0.02, 0.24, clamp(rimDrop * compensation, 0.0, 1.0))
    + 0.13 * smoothstep(0.025, 0.28, clamp(farDrop * compensation, 0.0, 1.0));
  float tensionEdge = pool * edgeTension * (0.42 + 0.58 * pooled) * compensation;

  float interior = pool * interiorFade;
  float sheenCompensation = mix(1.0, compensation, interiorFade);
  float inside = clamp(interior * compensation, 0.0, 1.0);
  float core = clamp(interior * smoothstep(0.7, 0.96, alpha) * compensation, 0.0, 1.0);

  float shallow = 1.0 - depth;
  color *= 1.0 - (inside * (0.028 + 0.048 * shallow) + core * (0.019 + 0.034 * shallow));
  color = mix(color, vec3(0.24, 0.0, 0.01), inside * (0.019 + 0.034 * shallow) + core * (0.013 + 0.023 * shallow));
  color = mix(color, vec3(0.58, 0.015, 0.006), inside * depth * 0.012);

  float surfaceSheen = inside * (0.01 + 0.012 * depth + 0.006 * broad) * 0.72;
  float highlight = visibility * (pooledSheen * sheenCompensation + surfaceSheen + 0.12 * tensionEdge);
  vec3 highlightColor = mix(vec3(1.0, 0.58, 0.38), vec3(1.0, 0.84, 0.62), pool);
  color = mix(color, highlightColor, clamp(highlight, 0.0, 0.34));
  return color + highlightColor * clamp(0.45 * highlight, 0.0, 0.14);
}
#endif
`;

/** It changes nothing where blood is thin, and costs as much as the rest of the picture. */
const SHEEN = /* glsl */ `
#ifdef USE_MAP
  if (gl_FragColor.a > 0.55) gl_FragColor.rgb = applyBloodSheen(gl_FragColor.rgb, gl_FragColor.a);
#endif
`;

/**
 * These anchors must match the renderer's shader text to the letter, spaces included. A replace
 * that finds no match returns the source unchanged and raises no error, so a changed anchor shows
 * up as a missing effect or as a shader that fails to compile.
 */
const MAIN = 'void main() {';
/**
 * Mesh shaders have this include; the sprite shader projects its vertex itself and lacks it, which
 * is how the two are told apart.
 */
const PROJECT_VERTEX = '#include <project_vertex>';
const FOG_VERTEX = '#include <fog_vertex>';
/**
 * Replaced as a whole for flashing materials, because diffuseColor may be declared just once.
 */
const BASE_COLOR = 'vec4 diffuseColor = vec4( diffuse, opacity );';
const MAP_FRAGMENT = '#include <map_fragment>';
const FOG_FRAGMENT = '#include <fog_fragment>';

/**
 * One set of flags goes to both shader stages, so that what the vertex shader hands over is what
 * the fragment shader declares.
 */
export interface VignetteAmendments {
  flashes: boolean;
  /**
   * Judged by colour, not by opacity.
   */
  discardsEmptyTexels: boolean;
  /**
   * Set when a texel size was given, as the sheen's functions divide by that uniform.
   */
  hasSheen: boolean;
  lightsCorners: boolean;
}

/**
 * Inserts the world position first, then the declarations before main. The fragment shader reads
 * the varying that is filled here, so a material needs both amendments.
 */
export function amendVertexShader(source: string, { lightsCorners }: VignetteAmendments): string {
  // For sprites the code goes after the fog include, by when mvPosition and gl_Position are set;
  // SPRITE_DEPTH reads the one and overwrites the depth of the other.
  const withPosition = source.includes(PROJECT_VERTEX)
    ? source.replace(PROJECT_VERTEX, `${PROJECT_VERTEX}\n${MESH_POSITION}`)
    : source.replace(FOG_VERTEX, `${FOG_VERTEX}\n${SPRITE_POSITION}`);
  if (!lightsCorners) return withPosition.replace(MAIN, `${SHARED_DECLARATIONS}${MAIN}`);
  // In a mesh shader the fog include comes after the projection, so vVignettePosition already has
  // its value when the light of the corner is worked out from it.
  return withPosition
    .replace(FOG_VERTEX, `${FOG_VERTEX}\n${CORNER_VIGNETTE.vertex}`)
    .replace(MAIN, `${SHARED_DECLARATIONS}${CORNER_VIGNETTE.declaration}${MAIN}`);
}

/**
 * Each step replaces the first match of its anchor and puts the anchor back, except for the base
 * colour, which is exchanged. The end result depends on the order around the fog include: sheen,
 * fog, flash, darkness.
 */
export function amendFragmentShader(source: string, amendments: VignetteAmendments): string {
  const { flashes, discardsEmptyTexels, hasSheen, lightsCorners } = amendments;
  const declarations = [
    SHARED_DECLARATIONS,
    hasSheen ? SHEEN_DECLARATIONS : '',
    lightsCorners ? CORNER_VIGNETTE.declaration : '',
  ].join('');
  // Placed directly before main, the sheen's functions come after the renderer's own declarations
  // of map and vMapUv, which they use.
  let result = source.replace(MAIN, `${declarations}${MAIN}`);
  if (flashes) result = result.replace(BASE_COLOR, SPRITE_FLASH);
  // Before the lighting and the sheen, so a discarded fragment adds nothing to the picture.
  if (discardsEmptyTexels) result = result.replace(MAP_FRAGMENT, `${MAP_FRAGMENT}\n${EMPTY_TEXEL_GUARD}`);
  // The flash comes before the darkening, so a sprite that flashes far from the centre is a dark
  // red and doesn't glow.
  const afterFog = `${flashes ? SPRITE_FLASH_COLOR : ''}${lightsCorners ? CORNER_VIGNETTE.fragment : VIGNETTE}`;
  // The sheen lies under the fog, which therefore veils its highlights as it does the blood.
  return result.replace(FOG_FRAGMENT, `${hasSheen ? SHEEN : ''}${FOG_FRAGMENT}\n${afterFog}`);
}
