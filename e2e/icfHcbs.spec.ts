/** Reports of ICF homes and HCBS centers: from what somebody has just seen to the list, and what narrows it. */
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { button, hold, scroll } from './steps';

test.use({ viewport: { width: 390, height: 844 } });

/** A Monday noon in New York. */
const NOON = '2024-03-18T12:00:00-04:00';
// The incidents entered below, on 15 and 16 March, then lie in the past.
test.beforeEach(({ services }) => services.clock(NOON));

/**
 * Leaves the total open, because filing a report changes it. It needs at least ten reports in the
 * list, so a narrowed, empty list has to be opened without it.
 */
async function openReports(page: Page, name: 'ICF' | 'HCBS') {
  await button(page, `Incident Reports ${name}`).first().click();
  await expect(page.getByText(/^10 - \d+ Reports/)).toBeVisible();
}

async function enter(page: Page, label: string, value: string) {
  await page.getByLabel(label, { exact: true }).fill(value);
  await page.keyboard.press('Enter');
}

/**
 * Each click toggles its box, so a name that is already ticked would be cleared. The field is
 * given as a pattern because its button also carries the current choice, as in “Incident Types,
 * Fall”.
 */
async function choose(page: Page, field: RegExp, ...names: string[]) {
  await button(page, field).click();
  for (const name of names) await page.getByRole('checkbox', { name, exact: true }).click();
  await button(page, 'Done').click();
}

/**
 * A radio closes the list by itself, so no Done follows. Only the start of the button's name is
 * matched, since the chosen person is added behind it.
 */
async function pickStaff(page: Page, field: string, name: string) {
  await button(page, new RegExp(`^${field}`)).click();
  await page.getByRole('radio', { name, exact: true }).click();
}

/**
 * Fills the first page of a new report and ends on the second, where sayWhatHappened goes on. The
 * address is filled in from the chosen program, and the test waits for it before Next.
 */
async function sayWhoWhenAndWhere(page: Page, program: string, ...people: string[]) {
  await button(page, 'Report An Incident').click();
  await choose(page, /^Individual Involved/, ...people);
  await enter(page, 'Date Incident Occurred', '2024-03-15');
  await enter(page, 'Time Incident Occurred', '14:05');
  await enter(page, 'Date Incident Reported', '2024-03-16');
  await button(page, 'Place of Incident, Select Place of Incident').click();
  await button(page, program).click();
  await expect(page.getByPlaceholder('Enter Address')).toHaveValue(new RegExp(program));
  await button(page, 'Next').click();
}

/**
 * Expects the second page and ends on the third, the one with the notifications and the staff
 * response.
 */
async function sayWhatHappened(page: Page, ...types: string[]) {
  await page.getByRole('radio', { name: 'Select Staff' }).click();
  await choose(page, /^Staff Present/, 'Kern, Tobias');
  await choose(page, /^Incident Types/, ...types);
  await page.getByPlaceholder('Description of Incident').fill('Both slipped on the wet kitchen floor.');
  await button(page, 'Next').click();
}

const RESPONSE = 'Staff response at the time of incident';

test('an ICF report tells whom staff have notified, and a failed save loses nothing', async ({
  page,
  services,
  signedIn,
}) => {
  // Triples the time the runner allows, as the whole form is filled in by hand.
  test.slow();
  const FILED = '/main/api/ir/icf/report';
  await signedIn('supervisor');
  await openReports(page, 'ICF');
  await sayWhoWhenAndWhere(page, 'Maple House', 'Lee, Grace', 'Ferraro, Dominic');
  await sayWhatHappened(page, 'Fall');

  await pickStaff(page, 'Select Supervisor', 'Demir, Yusuf');
  await enter(page, 'Supervisor Notification, Date', '2024-03-15');
  // Half past midnight shows that hours are written from 00 to 23: the body below has 00:30.
  await enter(page, 'Supervisor Notification, Time', '00:30');
  await page.getByPlaceholder(RESPONSE).fill('Helped them up.');
  await button(page, 'Save').click();
  await expect(page.getByText('Please select a Nurse for the Nurse Notification.')).toBeVisible();
  await button(page, 'OK').click();
  // A supervisor without a nurse is stopped in the form itself; no request may have left by then.
  expect(await services.requests(FILED)).toEqual([]);
  await pickStaff(page, 'Select Nurse', 'Raman, Priya');
  await enter(page, 'Nurse Notification, Date', '2024-03-15');
  await enter(page, 'Nurse Notification, Time', '09:05');

  // Only the next filing is refused. The one after it must send the very same body, which is how
  // the test proves that nothing was lost.
  await services.next({ path: FILED, status: 403 });
  await button(page, 'Save').click();
  await expect(page.getByText('Something went wrong, try again.')).toBeVisible();
  await button(page, 'Close').click();
  await expect(page.getByPlaceholder(RESPONSE)).toHaveValue('Helped them up.');
  await expect(button(page, 'Select Supervisor, Demir, Yusuf')).toBeVisible();
  await expect(button(page, 'Select Nurse, Raman, Priya')).toBeVisible();
  await button(page, 'Save').click();
  // The click returns before its request is recorded, hence the polling. The two are the refused
  // filing and the accepted one.
  await expect.poll(async () => (await services.requests(FILED)).length).toBe(2);
  await page.clock.runFor(3000);
  await expect(page.getByText('Incident Report ICF Saved Successfully.')).toBeVisible();
  const [refused, filed] = await services.bodies(FILED);
  expect(filed).toEqual(refused);
  // People, place and type go out as ids, in the order chosen. The time is the 14:05 that was
  // entered, not shifted. The 13 among the residents and the '13' of the staff are different
  // people. In the notifications, TypeId 1 is the supervisor and 2 the nurse.
  expect(filed).toEqual({
    IncidentReport: {
      ResidentIds: [12, 13],
      IncidentTypes: [3],
      IncidentDate: '2024-03-15T14:05:00Z',
      ReportedDate: '2024-03-16',
      isPrivate: false,
      LocationId: 7,
      otherLocation: null,
      PlaceofIncident: expect.stringContaining('Maple House'),
      StaffPresent: '13',
      StaffInitialResponse: 'Helped them up.',
      Description: 'Both slipped on the wet kitchen floor.',
      staffOptionType: 1,
      unknownStaffReason: '',
    },
    woundDetailArray: [],
    medicationResponses: [],
    Notifications: [
      { StaffId: 17, TypeId: 1, NotificationDate: '2024-03-15', NotificationTime: '03/15/2024 00:30' },
      { StaffId: 15, TypeId: 2, NotificationDate: '2024-03-15', NotificationTime: '03/15/2024 09:05' },
    ],
  });
  await button(page, 'Done').click();
  // One filing for two people adds two reports: the seeded list has 26, now there are 28.
  await expect(page.getByText('10 - 28 Reports')).toBeVisible();
});

test('an HCBS report always shows whom it names', async ({ page, services, signedIn }) => {
  test.slow();
  const FILED = '/main/api/ir/hcbs/report';
  await signedIn('supervisor');
  await openReports(page, 'HCBS');
  await sayWhoWhenAndWhere(page, 'Birch Day Center', 'Moreau, Lucas');
  await sayWhatHappened(page, 'Fall');

  await pickStaff(page, 'Select Supervisor', 'Demir, Yusuf');
  await button(page, 'Back').click();
  // Exchanges the fall for a medication error, which brings up the field for the responsible
  // staff. Further down the types are changed back, so that only the fall remains.
  await button(page, 'Incident Types, Fall').click();
  await page.getByRole('checkbox', { name: 'Fall', exact: true }).click();
  await page.getByRole('tab', { name: 'Medication' }).click();
  await page.getByRole('checkbox', { name: 'Wrong dose' }).click();
  await button(page, 'Done').click();
  await choose(page, /^Staff Responsible for Error/, 'Kern, Tobias');
  await button(page, 'Incident Types, Wrong dose').click();
  await page.getByRole('tab', { name: 'Medication' }).click();
  await page.getByRole('checkbox', { name: 'Wrong dose' }).click();
  await page.getByRole('tab', { name: 'Injury' }).click();
  await page.getByRole('checkbox', { name: 'Fall', exact: true }).click();
  await button(page, 'Done').click();
  // The field stays although no medication error is left, because its person is still sent:
  // staffResponsible is '13' in the body below. Hidden, it would name somebody unseen.
  await expect(button(page, 'Staff Responsible for Error, Kern, Tobias')).toBeVisible();
  await button(page, 'Next').click();

  await button(page, 'Select Supervisor, Demir, Yusuf').click();
  // Leaving the list without a choice must keep the supervisor; only Remove, after it is opened
  // again, clears the field.
  await button(page, 'Back').last().click();
  await button(page, 'Select Supervisor, Demir, Yusuf').click();
  await button(page, 'Remove Demir, Yusuf').click();
  await button(page, 'Back').last().click();
  await expect(button(page, 'Select Supervisor, Select Supervisor')).toBeVisible();
  await page.getByPlaceholder(RESPONSE).fill('Called the nurse.');
  await button(page, 'Save as Private').click();
  await expect.poll(async () => (await services.requests(FILED)).length).toBe(1);
  await page.clock.runFor(3000);
  // The removed supervisor and the nurse nobody chose are both sent, each with its TypeId and
  // nulls for the rest.
  const nobody = { StaffId: null, NotificationDate: null, NotificationTime: null };
  expect(await services.bodies(FILED)).toMatchObject([
    {
      IncidentReport: { isPrivate: true, LocationId: 44 },
      staffResponsible: '13',
      Notifications: [
        { ...nobody, TypeId: 1 },
        { ...nobody, TypeId: 2 },
      ],
    },
  ]);
  await button(page, 'Done').click();
  await expect(button(page, /^Menu of Moreau, Lucas/).first()).toBeVisible();
});

test('both lists are narrowed by one filter, and end with the last report', async ({ page, services, signedIn }) => {
  const LIST = '/main/api/ir/icf/list';
  await signedIn('supervisor');
  await openReports(page, 'ICF');
  // An unfiltered request names each filter with null instead of leaving it out.
  const all = {
    ...{ FromDate: null, ToDate: null, ProgramId: null, ReportStage: null, ReportableStatus: null, ResidentId: null },
    ...{ IncidentTypeId: null, IncidentNatureId: null, StaffId: null, ShowPrivate: true, take: 10 },
  };
  expect(await services.bodies(LIST)).toEqual([{ ...all, skip: 0 }]);
  await services.next({ path: LIST, status: 500 });
  await scroll(page, 4000);
  await expect(page.getByText(/^The next reports could not be loaded/)).toBeVisible();
  // Going up and down again is what asks for the failed page a second time.
  await scroll(page, -2000);
  await scroll(page, 4000);
  await expect(page.getByText('20 - 26 Reports')).toBeVisible();
  await scroll(page, 6000);
  await expect(page.getByText('26 - 26 Reports')).toBeVisible();
  // The skip counts pages, not reports: 26 reports in tens make pages 0, 1 and 2, and page 1
  // appears twice because its first request failed.
  expect((await services.bodies<{ skip: number }>(LIST)).map(({ skip }) => skip)).toEqual([0, 1, 1, 2]);

  // A choice closes its list at once, unlike the checkboxes of choose, which need Done.
  const pick = async (field: string, choice: string) => {
    await button(page, field).click();
    await button(page, choice).click();
  };
  await button(page, 'Filters').click();
  await pick('Place of Incident, Select Program', 'Maple House');
  await pick('Stage, Select Stage', 'Reopened');
  await pick('Classification, Select Classification', 'Major');
  await choose(page, /^Individual,/, 'Lee, Grace');
  await pick('Incident Nature, Select Nature', 'Unknown');
  await pick('Incident Type, Select Incident Type', 'Fall');
  // Drops the requests made so far, so the comparison below proves that Apply asks exactly once.
  await services.forget();
  await button(page, 'Apply Filter').click();
  const chosen = { ProgramId: 7, ReportStage: 4, ReportableStatus: 'Major', ResidentId: 12 };
  const narrowed = { ...chosen, IncidentNatureId: 2, IncidentTypeId: 3 };
  await expect(page.getByText(/^Filters are on/)).toBeVisible();
  expect(await services.bodies(LIST)).toMatchObject([narrowed]);

  await button(page, 'Open Menu').click();
  await button(page, 'Home').click();
  await button(page, 'Incident Reports HCBS').first().click();
  await expect(page.getByText('No Incident Report HCBS Found!')).toBeVisible();
  // The other list is opened for the first time here and already asks with the filter set in the
  // first one. Its name filter matches no report, hence the empty result.
  expect(await services.bodies('/main/api/ir/hcbs/list')).toMatchObject([narrowed]);
  await button(page, 'Filters').click();
  await expect(button(page, 'Stage, Reopened')).toBeVisible();
  await services.forget();
  await button(page, 'Reset').click();
  await expect(page.getByText('10 - 26 Reports')).toBeVisible();
  // A reset request differs from the first one: ProgramId is left out altogether, and both dates
  // are empty texts instead of null.
  const rest = Object.fromEntries(Object.entries(all).filter(([name]) => name !== 'ProgramId'));
  expect(await services.bodies('/main/api/ir/hcbs/list')).toEqual([{ ...rest, FromDate: '', ToDate: '', skip: 0 }]);
});

test('the menu leads away from a begun report only after a question', async ({ page, signedIn }) => {
  // Works from the report form and the lists alike; whether a question follows is left to the
  // caller.
  const menu = async (name: string) => {
    await button(page, 'Open Menu').last().click();
    await button(page, name).last().click();
  };
  await signedIn('supervisor');
  await openReports(page, 'ICF');
  await button(page, 'Report An Incident').click();
  const address = page.getByPlaceholder('Enter Address');
  await address.fill('At the bus stop');
  await menu('Home');
  // Cancel must leave both the form and the typed address as they were. Only Yes, in the second
  // round, gives them up and opens the list.
  await button(page, 'Cancel').click();
  await expect(address).toHaveValue('At the bus stop');
  await menu('Incident Reports ICF');
  await button(page, 'Yes').click();
  await expect(page.getByText(/^10 - \d+ Reports/)).toBeVisible();
  await expect(address).toHaveCount(0);
});

test('a report filed late says that it lacks what was entered since', async ({ page, services, signedIn }) => {
  test.slow();
  const FILED = '/main/api/ir/hcbs/report';
  await signedIn('supervisor');
  await openReports(page, 'HCBS');
  await sayWhoWhenAndWhere(page, 'Birch Day Center', 'Moreau, Lucas');
  await sayWhatHappened(page, 'Fall');
  await page.getByPlaceholder(RESPONSE).fill('Called the nurse.');
  const filing = await hold(page, FILED);
  await button(page, 'Save').click();
  // The request must have left before the clock moves on, so that it carries the report without a
  // supervisor.
  await filing.asked;
  await page.clock.runFor(30_000);
  await button(page, 'Close').click();
  // Entered while the first filing is still unanswered. The late answer therefore confirms a
  // report that lacks this person, which the message has to say.
  await pickStaff(page, 'Select Supervisor', 'Demir, Yusuf');
  await filing.answer();
  await page.clock.runFor(3000);
  await expect(page.getByText(/^The report was filed without your last changes/)).toBeVisible();
  await button(page, 'OK').click();
  await expect(page.getByPlaceholder(RESPONSE)).toHaveValue('Called the nurse.');
  await button(page, 'Save').click();
  await expect(button(page, /^Menu of Moreau, Lucas/).first()).toBeVisible();
  // The second Save leads back to the list without filing again; another request would store the
  // same incident twice.
  expect(await services.requests(FILED)).toHaveLength(1);
});
