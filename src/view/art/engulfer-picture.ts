import type { TileMeshRecord } from '../map/tile-mesh-record';
import type { Picture } from './cell-art';
import { mixHexColors } from './rgb-color';

/** Mixed into the colours of a terminal, which are too bright for so many cells. */
const GREY = '#888888';

/** The tilesets know one inside for all monsters. It takes their colour, and keeps its light and shade. */
export function tintInside<Kind extends Picture>(picture: Kind, { engulferColor }: TileMeshRecord): Kind {
  if (engulferColor === null) return picture;
  return {
    ...picture,
    key: `${picture.key}|inside ${engulferColor}`,
    paint: () => {
      const painted = picture.paint();
      const context = painted.canvas.getContext('2d');
      if (!context) return painted;
      context.globalCompositeOperation = 'color';
      context.fillStyle = mixHexColors(engulferColor, GREY, 0.5);
      context.fillRect(0, 0, picture.width, picture.height);
      return painted;
    },
  };
}
