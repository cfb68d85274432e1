/*
 * Opens menus in a fixture view whose tileset has a fake translator, and reads the picture of each
 * line from what the interface was last told. The fake drawing leaves the name of the lookup on a
 * fake canvas, and that name comes back as the data URL. So an expected text such as "5 null true"
 * tells the glyph, the tile index and the billboard flag that were asked for. The set of missing
 * pictures and the count of drawings are shared by the tests and reset before each.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ClientOptions } from '../../config/client-options';
import { createQuestion } from '../../runtime/question';
import type { VultureTileRequest } from '../../tilesets/vulture/vulture-translator';
import { FixtureInput } from '../input/input-fixture';
import { redrawCells } from '../option-changes';
import type { InventoryDialogState, QuestionDialogState, QuestionMenuItem } from './game-ui-state';

/**
 * Names put in here make the drawing fail, as for art that hasn't loaded.
 */
const missingPictures = new Set<string>();
let drawnCount = 0;
const drawLookupSourcePreview = vi.fn();

/** Its pictures are texts that say what was asked for. */
const translator = {
  nominalTileSize: 112,
  // Glyph 762 stands for one without a picture: with no lookup, nothing is drawn or counted.
  resolveLookupForTile: ({ glyph, tileIndex, forBillboard }: VultureTileRequest) =>
    glyph === 762 ? null : { name: `${glyph} ${tileIndex} ${forBillboard}` },
  drawLookupSourcePreview,
};

beforeEach(() => {
  // One canvas serves all pictures. That works because each is read straight after it is drawn,
  // before the next one overwrites it.
  const canvas = { picture: '', getContext: () => ({ canvas }), toDataURL: () => canvas.picture };
  vi.stubGlobal('document', { createElement: () => canvas });
  missingPictures.clear();
  drawnCount = 0;
  // Failed attempts are counted too.
  drawLookupSourcePreview.mockImplementation(({ lookup }: { lookup: { name: string } }) => {
    drawnCount += 1;
    canvas.picture = lookup.name;
    return !missingPictures.has(lookup.name);
  });
});

afterEach(() => vi.unstubAllGlobals());

/**
 * A line gives only what matters to its test; its `menuIndex` is its place in the list unless it
 * says otherwise.
 */
function openMenu(clientOptions: Partial<ClientOptions>, lines: Partial<QuestionMenuItem>[]) {
  const input = new FixtureInput({ clientOptions: { tilesetPath: 'vulture:my/art', ...clientOptions } });
  Object.assign(input.view.tilesetLoader, { vultureTileset: { translator } });
  const menuItems = lines.map((line, menuIndex) => ({
    text: 'a thing',
    accelerator: '',
    menuIndex,
    ...line,
  }));
  input.view.question.showQuestion(createQuestion('lines', 'Pick up what?', { lines: menuItems as never }));
  return {
    input,
    // Reads the last published question anew at each call, so it can be called again after a
    // redraw.
    listPictures: () =>
      (input.getPublished('setQuestion') as QuestionDialogState).menuItems.map(
        ({ tilePreviewDataUrl }) => tilePreviewDataUrl,
      ),
  };
}

test('the lines of menus show what the map shows', () => {
  const { listPictures, input } = openMenu({ tilesetMode: 'tiles' }, [
    { isCategory: true, isSelectable: false, glyph: 1906, tileIndex: 394 },
    { glyph: 1907, tileIndex: 395 },
    { glyph: 1200 },
    { tileIndex: 7 },
    { glyph: 762 },
    { glyph: 1907, tileIndex: 395, isTileApplicable: false },
    { glyph: '' },
  ]);
  // In order: a category, glyph with tile, glyph alone, tile alone (its glyph becomes -1), no
  // lookup, a line that tiles don't apply to, and a glyph that is no number.
  expect(listPictures()).toEqual([
    undefined,
    '1907 395 true',
    '1200 null true',
    '-1 7 true',
    undefined,
    undefined,
    undefined,
  ]);
  // Publishing the lines again takes the three pictures from the cache, so the count stays at 3.
  input.view.question.syncQuestionDialogState();
  expect(drawnCount).toBe(3);
});

// A failed drawing isn't cached, or the line would stay bare for good.
test('a picture that comes late is shown as soon as the map is drawn anew with it', () => {
  missingPictures.add('5 null true');
  const { listPictures, input } = openMenu({ tilesetMode: 'tiles' }, [{ glyph: 5 }]);
  const { view } = input;
  view.inventory.receiveInventory([{ glyph: 5, text: 'a thing' }] as never);
  const listInventory = () =>
    (input.getPublished('setInventory') as InventoryDialogState).items.map((item) => item.tilePreviewDataUrl);
  expect([listPictures(), listInventory()]).toEqual([[undefined], [undefined]]);

  missingPictures.clear();
  // Both do nothing here, so the pictures below can only come from publishing the lines again.
  Object.assign(view.tileUpdateQueue, { refreshTilesFromStateCache: () => {} });
  Object.assign(view, { frameClock: { requestFrame: () => {} } });
  redrawCells(view);
  expect([listPictures(), listInventory()]).toEqual([['5 null true'], ['5 null true']]);

  // The cache still holds the picture, but outside tiles mode no translator is asked for and the
  // lines go out bare.
  view.core.clientOptions = { ...view.core.clientOptions, tilesetMode: 'ascii' };
  redrawCells(view);
  expect([listPictures(), listInventory()]).toEqual([[undefined], [undefined]]);
});
