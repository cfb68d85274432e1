/*
 * Checks how pictures are measured, with a block in the middle and with nothing drawn.
 */
import { expect, test } from 'vitest';
import { measurePictureContent } from './sprite-picture';

/** Four by four pixels, drawn where the text has a "#". */
function createPicture(rows: string[]) {
  const data = new Uint8ClampedArray(4 * 4 * 4);
  [...rows.join('')].forEach((pixel, i) => {
    data[i * 4 + 3] = pixel === '#' ? 255 : 0;
  });
  return { data, width: 4, height: 4 };
}

test('a picture is measured by what is drawn on it', () => {
  const crouching = createPicture(['    ', ' ## ', ' ## ', '    ']);
  // Row 2 is the lowest drawn, so its lower edge is 3 of 4; columns 1 and 2 make 2 of 4.
  expect(measurePictureContent(crouching)).toEqual({ lowest: 0.75, width: 0.5 });
  const empty = createPicture(['    ', '    ', '    ', '    ']);
  expect(measurePictureContent(empty)).toEqual({ lowest: 1, width: 0 });
});
