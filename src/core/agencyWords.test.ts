/*
 * Checks that an agency's own words win and that missing or malformed ones give way to the usual
 * words.
 */
import { customLabel, residentWord } from './agencyWords';

/**
 * The empty singular and the empty label are deliberate: both must count as not set.
 */
const profile = {
  individualLabelPlural: 'Clients',
  individualLabel: '',
  customLabel: [
    { keyword: 'OnCallLogLabel', valueString: 'Night line' },
    { keyword: 'ctLabelSetting', valueString: '' },
  ],
};

// Keywords match by exact case, and a list that is no array or has gaps must not throw.
test.each([
  [profile, 'OnCallLogLabel', 'Night line'],
  [profile, 'oncallloglabel', 'usual'],
  [profile, 'ctLabelSetting', 'usual'],
  [{ customLabel: 403 as never }, 'OnCallLogLabel', 'usual'],
  [{ customLabel: [null] as never }, 'OnCallLogLabel', 'usual'],
  [undefined, 'OnCallLogLabel', 'usual'],
])('%j calls %s "%s"', (from, keyword, word) => expect(customLabel(from, keyword, 'usual')).toBe(word));

test.each([
  [profile, ['Clients', 'Resident']],
  [[], ['Residents', 'Resident']],
])('%j has the words %j', (from, words) => expect([residentWord(from, 0), residentWord(from, 1)]).toEqual(words));
