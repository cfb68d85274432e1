import type { GroundTexture } from '../drawing/relief';

/**
 * How a thing is lit: carved in one piece, with holes that show what is behind it, in grey stone, or not at all,
 * because it shines itself.
 */
export type Finish = 'solid' | 'open' | 'stone' | 'glow';

/** A tile: a square of ground, something that lies or stands on it, or both. */
export interface Picture {
  ground?: { drawing: string; texture: GroundTexture };
  thing?: string;
  finish?: Finish;
  /** Somebody who moves about; light on his edges sets him off from every floor. */
  isFigure?: boolean;
  /** Always on the screen, so its shades are kept exactly. */
  everyday?: boolean;
}
