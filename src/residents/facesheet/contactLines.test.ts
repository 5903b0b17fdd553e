/*
 * Checks the wording of a contact's relationship and address.
 */
import type { FacesheetContact } from '../../core/types/facesheet';
import { addressLine, relationshipLine } from './contactLines';

// The agency comes as a number and as text because both must find the same words. Agency 149 has
// its own word for "Other Contact" only, so its "Power Of Attorney" row gets the usual one.
test.each([
  ['Power Of Attorney', 149, 'Son (POA/Legal)'],
  ['Power Of Attorney', '161', 'Son (Substitute Decision Maker)'],
  ['Other Contact', 161, 'Son (Support Network)'],
  ['Other Contact', 149, 'Son (Guardian)'],
  ['Other Contact', 244, 'Son (Other Contact)'],
  ['Medical POA', 161, 'Son (Medical POA)'],
  [null, 244, 'Son ()'],
])('%s in agency %s', (contactType, agency, line) => {
  expect(relationshipLine({ relationship: 'Son', contactType } as FacesheetContact, agency)).toBe(line);
});

test('each missing part of an address is told', () => {
  const address = { address: '40 Orchard Road', city: 'Nyack', state: 'null', zip: '10960' } as FacesheetContact;
  expect(addressLine(address)).toEqual(['40 Orchard Road ', 'Nyack', '---', '10960']);
});
