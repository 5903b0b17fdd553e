/*
 * Checks that a retry overtakes a request still on its way, whose later end is then ignored.
 */
import { LoadedLists, type Lists } from './loadedLists';

test('a list that takes too long is asked for again, and its late failure changes nothing', async () => {
  let shown: Lists<{ programs: { id: number } }> = {};
  const loader = new LoadedLists<{ programs: { id: number } }>(async (lists) => void (shown = lists));
  let lose = (_nothing: undefined) => {};
  const load = jest
    .fn<Promise<{ id: number }[] | undefined>, []>()
    .mockReturnValueOnce(new Promise((end) => (lose = end)))
    .mockResolvedValueOnce([{ id: 7 }]);
  loader.load({ programs: ['everywhere', load] });
  const first = loader.ended('programs');
  // The retry replaces the started entry, so the first request is no longer wanted when it ends
  // with undefined, which would otherwise show 'failed'.
  shown.programs?.retry?.();
  await loader.ended('programs');
  lose(undefined);
  await first;
  expect(shown.programs).toEqual({ status: 'ready', rows: [{ id: 7 }] });
  expect(load).toHaveBeenCalledTimes(2);
});
