/*
 * Shows a tile atlas enlarged as the background of one button and hands the hex colour of a picked
 * pixel to the caller. Pointer moves and arrow keys both go through findSpot, which turns a place
 * in the window into an atlas pixel and reads its colour from an unscaled canvas copy. The
 * resulting spot feeds the magnifier, which draws from the same copy, and is what a key press on
 * the button picks. Leaving the button or losing focus clears it.
 */
import {
  type CSSProperties,
  type KeyboardEvent,
  type MouseEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { createPortal } from 'react-dom';
import { rgbToHexColor } from '../../../config/hex-color';
import { getLocaleStrings } from '../../../i18n/locale';
import { createDrawingContext } from '../../../tilesets/drawing-context';
import { getModalNavigationDirection, isBackward } from '../../../view/input/dialogs/navigation-keys';
import type { LoadedTileAtlas } from '../../tiles/tileset-atlas';
import {
  findAtlasPixel,
  findMagnifiedCorner,
  MAGNIFIED_PIXELS,
  MAGNIFIER_SIZE,
  type Point,
  placeMagnifier,
  resolveAtlasZoom,
} from './atlas-pixels';
import { ColorSwatch } from './color-swatch';
import './atlas-colors.css';

interface AtlasColorsProps {
  atlas: LoadedTileAtlas;
  /**
   * Must have loaded already: the zoom, the button's size and the copy all come from its natural
   * size.
   */
  image: HTMLImageElement;
  onSelectColorHex: (color: string) => void;
}

/** Atlas pixels for each repetition of a held key. */
const HELD_KEY_STEP = 8;

/** The pixel under the pointer, or where the arrow keys have led. */
interface Spot {
  atlas: HTMLCanvasElement;
  /**
   * In window coordinates, like clientX and clientY, whereas pixel counts unscaled atlas pixels.
   */
  pointer: Point;
  pixel: Point;
  colorHex: string;
}

/** Its pixels can be read quickly. */
function copyImage(image: HTMLImageElement, size: { width: number; height: number }) {
  // The image is drawn at its natural size, so whatever exceeds the given width is cut off.
  const context = createDrawingContext('atlas colors', { ...size, willReadFrequently: true });
  context.drawImage(image, 0, 0);
  return context;
}

/** The whole atlas, enlarged; a click or Enter picks the colour of a pixel. */
export function AtlasColors({ atlas: { state }, image, onSelectColorHex }: AtlasColorsProps) {
  const { tileSourceSize, columns } = state;
  // What is left over beside the last column is no tile.
  const width = Math.min(image.naturalWidth, columns * tileSourceSize);
  const height = image.naturalHeight;
  const copy = useRef<CanvasRenderingContext2D | null>(null);
  const [spot, setSpot] = useState<Spot | null>(null);

  /** Made when it is needed first. */
  const getCopy = () => {
    copy.current ??= copyImage(image, { width, height });
    return copy.current;
  };

  // Asks for three fields of the event only, so that moveSpot can pass a place it has calculated.
  const findSpot = ({
    clientX,
    clientY,
    currentTarget,
  }: Pick<MouseEvent, 'clientX' | 'clientY' | 'currentTarget'>): Spot => {
    const pointer = { x: clientX, y: clientY };
    const pixels = getCopy();
    const pixel = findAtlasPixel(pointer, currentTarget.getBoundingClientRect(), pixels.canvas);
    // The fourth byte, alpha, is ignored. findAtlasPixel keeps the coordinates inside the copy, so
    // there is a pixel to read.
    const [red, green, blue] = pixels.getImageData(pixel.x, pixel.y, 1, 1).data;
    return { atlas: pixels.canvas, pointer, pixel, colorHex: rgbToHexColor(red, green, blue) };
  };

  const zoom = resolveAtlasZoom(tileSourceSize, { width, height });

  const moveSpot = (event: KeyboardEvent<HTMLElement>) => {
    const { currentTarget, nativeEvent, repeat } = event;
    const direction = getModalNavigationDirection(nativeEvent);
    const scroller = currentTarget.parentElement;
    // Keys without a direction go on untouched, so Enter still clicks the button.
    if (!direction || !scroller) return;
    event.preventDefault();
    event.stopPropagation();
    const distance = (isBackward(direction) ? -1 : 1) * (repeat ? HELD_KEY_STEP : 1);
    const isAcross = direction === 'left' || direction === 'right';
    // The half aims at the middle of a pixel, away from rounding at its edges. At zoom 3.5, one
    // step right from pixel 100 gives 101.5 * 3.5 = 355.25, which findAtlasPixel turns back into
    // 101. Without a spot, counting starts at 0.
    const x = ((spot?.pixel.x ?? 0) + (isAcross ? distance : 0) + 0.5) * zoom;
    const y = ((spot?.pixel.y ?? 0) + (isAcross ? 0 : distance) + 0.5) * zoom;
    scroller.scrollTo(x - scroller.clientWidth / 2, y - scroller.clientHeight / 2);
    // Measured after scrolling, which moves the button; an earlier measurement would be off by the
    // distance scrolled.
    const { left, top } = currentTarget.getBoundingClientRect();
    setSpot(findSpot({ clientX: left + x, clientY: top + y, currentTarget }));
  };
  const pick = (event: MouseEvent) => {
    // A key presses at no place.
    const isPlaced = event.clientX !== 0 || event.clientY !== 0;
    // A placed click is measured afresh and needs no spot. A key press takes the current spot, and
    // without one nothing is picked.
    const picked = isPlaced ? findSpot(event) : spot;
    if (picked) onSelectColorHex(picked.colorHex);
  };
  // The background is sized by the full image, not the cut width, to keep its scale. At zoom 3.5,
  // an image 650 wide with 640 in tiles gets a background of 2275px in a button of 2240px, which
  // hides the rest.
  const style: CSSProperties = {
    width: Math.floor(width * zoom),
    height: Math.floor(height * zoom),
    backgroundImage: `url("${image.src}")`,
    backgroundSize: `${image.naturalWidth * zoom}px ${height * zoom}px`,
  };
  return (
    <>
      <button
        type="button"
        className="vrl-atlas-colors"
        aria-label={getLocaleStrings().app.tilePicker.solidColorHelper}
        style={style}
        onPointerMove={(event) => setSpot(findSpot(event))}
        onPointerLeave={() => setSpot(null)}
        onBlur={() => setSpot(null)}
        onKeyDown={moveSpot}
        onClick={pick}
      />
      {spot && <Magnifier spot={spot} />}
    </>
  );
}

/** It stands outside the dialog, whose edges would cut it off. */
function Magnifier({ spot }: { spot: Spot }) {
  const { atlas } = spot;
  const canvas = useRef<HTMLCanvasElement>(null);
  const corner = findMagnifiedCorner(spot.pixel, atlas);
  // Runs before the browser paints, so picture, mark and colour text change together. Near an edge
  // the corner may stay while the pixel moves; then only the mark needs to follow.
  useLayoutEffect(() => {
    const context = canvas.current?.getContext('2d');
    if (!context) return;
    const size = MAGNIFIED_PIXELS;
    // Transparent atlas pixels would otherwise let the previous picture show through.
    context.clearRect(0, 0, size, size);
    context.drawImage(atlas, corner.x, corner.y, size, size, 0, 0, size, size);
  }, [atlas, corner.x, corner.y]);

  const { x, y } = placeMagnifier(spot.pointer, { width: window.innerWidth, height: window.innerHeight });
  // The pixel's middle as a share of the picture: pixel 100 with corner 93 gives 7.5 / 15 = 0.5,
  // while pixel 639 with corner 625 gives 14.5 / 15, close to the right edge.
  const middle = {
    '--vrl-magnified-x': (spot.pixel.x - corner.x + 0.5) / MAGNIFIED_PIXELS,
    '--vrl-magnified-y': (spot.pixel.y - corner.y + 0.5) / MAGNIFIED_PIXELS,
  };
  return createPortal(
    <div className="vrl-atlas-magnifier" style={{ left: x, top: y, ...MAGNIFIER_SIZE }} aria-hidden>
      <div className="vrl-atlas-magnifier-picture" style={middle as CSSProperties}>
        <canvas ref={canvas} width={MAGNIFIED_PIXELS} height={MAGNIFIED_PIXELS} />
      </div>
      <div className="vrl-atlas-magnifier-color">
        <ColorSwatch colorHex={spot.colorHex} />
        {spot.colorHex.toUpperCase()}
      </div>
    </div>,
    document.body,
  );
}
