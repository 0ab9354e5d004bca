/*
 * Checks with a fake browser and a fake download that `loadFirst` survives one failed request: the
 * first call rejects, the second succeeds.
 */
import { expect, test, vi } from 'vitest';

test('a font that got lost on the way is requested again, because the game can’t start without it', async () => {
  class FontFace {
    load = async () => this;
  }
  vi.stubGlobal('FontFace', FontFace);
  vi.stubGlobal('document', { fonts: { add() {} } });
  const download = vi.fn(async () => new Blob()).mockRejectedValueOnce(new Error('no data'));
  vi.doMock('#platform/download', () => ({ download }));
  // `vi.doMock` isn't hoisted and only affects later imports, so the module is imported here.
  const { fonts } = await import('./fonts.ts');
  await fonts.loadFirst({ letters: '', faces: { plain: { first: { Plain: 'plain.woff2' }, others: {} } } });
  expect(download).toHaveBeenCalledTimes(2);
});
