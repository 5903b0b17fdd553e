/*
 * Checks what the form turns into when it is filed: which status it carries, when the injection
 * site goes along, and under which day it is put. Cases override a few fields of a shared test
 * form and compare just the fields they name.
 */
import { formToSend } from './record';
import { form, schedule } from './testForm';

const arm = { Id: 2, Name: 'Arm' };

test.each([
  ['an edited log keeps its status, also 0', { savedStatusId: 0 }, { selectedStatus: { id: 0 } }],
  [
    'another status replaces it',
    { savedStatusId: 0, selectedStatus: { id: 1, title: '', isActivity: false } },
    { selectedStatus: { id: 1 } },
  ],
  ['a new log without a status has none', {}, { selectedStatus: undefined }],
  ['insulin has its site', { insulin_units: '4', specifySite: arm }, { specifySite: arm }],
  ['no insulin, no site', { insulin_units: '', specifySite: arm }, { specifySite: undefined }],
  [
    'no site, no part of it',
    { insulin_units: '4', specifySite: { Id: '', Name: '-Select-' }, specifySiteSubcat: 'Left' },
    { specifySite: undefined, specifySiteSubcat: undefined },
  ],
])('%s', (_, given, sent) => expect(formToSend(form(given))).toMatchObject(sent));

test('it is filed under the day of the service', () => {
  const serviceWindow = { startDate: '03/06/2025 23:00', endDate: '03/07/2025 07:00' };
  // The window spans two dates; 11:30 PM falls before midnight, so the first of them is expected.
  const sent = formToSend({ ...form({ servicestarttime: '11:30 PM', selectedSchedule: schedule() }), serviceWindow });
  expect(sent.jumpdate).toBe('03/06/2025');
});
