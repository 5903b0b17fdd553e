/*
 * Checks that the session link is tried first and that the store page follows only if it fails.
 */
import { Linking } from 'react-native';
import { siblingStorePage } from '../update/stores';
import { openSiblingApp } from './siblingApp';

/**
 * Spaces become %20 and the slash %2F, so the token stays one path segment.
 */
const link = 'tolvane.ambrel://Login/Bearer%20a%2Fb/DEMO%201';

test.each([
  ['on the phone', true, [link]],
  ['not on the phone', false, [link, siblingStorePage]],
])('with the medication app %s', async (_case, isThere, opened) => {
  const open = jest.spyOn(Linking, 'openURL').mockImplementation(async (address) => {
    if (address === link && !isThere) throw new Error(`Unable to open ${address}`);
    return true;
  });
  // Drops calls recorded by the previous case.
  open.mockClear();
  await openSiblingApp('Bearer a/b', 'DEMO 1');
  expect(open.mock.calls.map(([address]) => address)).toEqual(opened);
  expect(console.log).not.toHaveBeenCalled();
});
