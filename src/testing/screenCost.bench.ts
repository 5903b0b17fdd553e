/** What it costs to build a screen: every one of them gets some 400 operations bound to it. */
import { writeSync } from 'node:fs';
import { Links } from '../base/links';
import type { ScreenProps } from '../base/screenBase';

const RUNS = 500;
/** The phone's clock of the test environment counts whole milliseconds only. */
const millisecond = () => Number(process.hrtime.bigint()) / 1e6;

it('builds screens', () => {
  // Only the building counts, not what the new screen then reads from the store.
  jest.spyOn(Links.prototype as unknown as { loadProfileCopy(): void }, 'loadProfileCopy').mockReturnValue(undefined);
  const times = Array.from({ length: RUNS }, () => {
    const started = millisecond();
    new Links({} as ScreenProps);
    return millisecond() - started;
  }).sort((a, b) => a - b);
  writeSync(1, `building a screen:        ${times[RUNS / 2].toFixed(2)} ms\n`);
});
