/*
 * Runs the preview server's request handler by hand, without a server, against a temporary folder
 * whose game is replaced between two requests.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { digestGames } from './games-digest.mjs';
import { serveSite } from './serve-site.mjs';

test('a page that was opened before an update gets none of the new games', () => {
  const site = mkdtempSync(join(tmpdir(), 'site-'));
  const use = vi.fn();
  // With "." as output folder the handler digests `site` itself, as the test does below.
  serveSite('').configurePreviewServer({
    middlewares: { use },
    config: { root: site, build: { outDir: '.' } },
  });
  const [[serve]] = use.mock.calls;
  // A refused request ends with status 404 and never reaches `next`.
  const isServed = (url: string) => {
    const next = vi.fn();
    const response = { statusCode: 200, setHeader: vi.fn(), end: vi.fn() };
    serve({ url }, response, next);
    return next.mock.calls.length === 1 && response.statusCode === 200;
  };
  writeFileSync(join(site, 'slashem.wasm'), 'small dungeon');
  const game = `/slashem.wasm?vrl_rt=slashem-${digestGames(site)}`;
  expect(isServed(game)).toBe(true);
  writeFileSync(join(site, 'slashem.wasm'), 'real game');
  // Only the address with the outdated digest is refused; without a digest nothing is compared.
  expect([game, '/slashem.wasm', '/'].map(isServed)).toEqual([false, true, true]);
  rmSync(site, { recursive: true });
});
