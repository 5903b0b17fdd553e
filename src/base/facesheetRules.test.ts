/*
 * Checks two tables of cases: which agencies get the newer facesheet and assessments, and which
 * words a contact's flags turn into.
 */
import type { FacesheetContact } from '../core/types/facesheet';
import { contactRoles, hasAssessments, hasV2Configuration } from './facesheetRules';

// The numbers 242 to 244 surround the limit: 243 passes "at least 243" but not "more than 243".
// The text '25' shows that ids are turned into numbers before they are compared.
test.each([
  [244, true, true],
  [243, true, false],
  [242, false, false],
  ['25', true, true],
  [37, true, false],
  [undefined, false, false],
])('agency %s: newer facesheet %s, assessments %s', (agency, isV2, isAssessed) => {
  expect([hasV2Configuration(agency), hasAssessments(agency)]).toEqual([isV2, isAssessed]);
});

// The words follow the order of the role table, not that of the contact's fields. isFinancer
// counts for family but is no flag of an attorney, hence the empty text.
test.each([
  [
    { contactType: 'Family Member', isSurrogate: true, isFinancer: true, isPersonal: true },
    'Finance, Personal, Surrogate',
  ],
  [{ contactType: 'Medical POA', isSurrogate: '1', isPersonal: 1 }, 'Personal, Surrogate'],
  [{ contactType: 'Power Of Attorney', isFinancer: true }, ''],
  [{ contactType: 'Other Contact', isPersonal: true }, undefined],
  [{ contactType: null }, '--'],
])('the roles of %j are %j', (contact, roles) => {
  expect(contactRoles(contact as unknown as FacesheetContact)).toBe(roles);
});
