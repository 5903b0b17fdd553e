/*
 * Drives the transportation log in a browser, for personal and agency vehicles, from the first
 * odometer reading to signature and approval. The helpers open a log, fill the pickers and confirm
 * a save, and the tests compare the bodies that reach the services with what was typed. Several
 * expected dates depend on the clock, which is therefore set before signing in where a test needs
 * its own. The test with two people depends on the exact order in which their forms are opened and
 * saved.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { button, drawSignature } from './steps';

/**
 * Carries its offset because one save is checked in both forms: 12:00 at -05:00 is sent as `12:00
 * PM` and as `17:00:00.000Z`.
 */
const NOON = '2024-03-06T12:00:00-05:00';

async function openLog(page: Page, vehicle: 'Agency' | 'Personal') {
  await button(page, /^Transportation Log/)
    .first()
    .click();
  await button(page, `${vehicle} Vehicle`).click();
}
/**
 * Fields are found by the beginning of their name, since the name of such a button goes on with
 * the value chosen. The option is looked up inside the dialog and by its exact name, so the same
 * words on the page behind it don't match.
 */
const pick = async (page: Page, field: RegExp, option: string) => {
  await button(page, field).click();
  await page.getByRole('dialog').getByRole('button', { name: option, exact: true }).click();
};
/**
 * For a save that is expected to succeed: it waits for the message and dismisses it with "Done". A
 * refused save is clicked by hand in the tests, as its dialog is left by another button.
 */
const save = async (page: Page, message: string) => {
  await button(page, 'Save').click();
  await expect(page.getByText(message)).toBeVisible();
  await button(page, 'Done').click();
};
/**
 * Must be exact, as "Starting" is also how "Starting Location" and "Starting Odometer" begin.
 */
const field = (page: Page, name: string) => page.getByPlaceholder(name, { exact: true });

test('a drive to the clinic, from the first reading to the signature', async ({ page, services, signedIn }) => {
  await services.clock(NOON);
  await signedIn();
  await openLog(page, 'Personal');
  await expect(page.getByText('No Transportation Log Found!')).toBeVisible();

  await button(page, 'Add Entry').click();
  await field(page, 'Starting').fill('1000');
  await field(page, 'Starting Location').fill('Maple House');
  await save(page, 'Transportation Log Created Successfully.');
  expect((await services.bodies('/mileage/save'))[0]).toMatchObject({
    mileageDate: '03/06/2024 12:00 PM',
    mileageEndDate: null,
    mileagetime: '2024-03-06T17:00:00.000Z',
    startingMileage: '1000',
    staffId: 12,
  });

  // Grace rides along.
  await button(page, 'Add Individual').click();
  await button(page, /^Individual, Select/).click();
  await page.getByPlaceholder('Search Individual').fill('grace');
  await page.getByRole('checkbox', { name: 'Lee, Grace' }).click();
  await button(page, 'Done').click();
  await pick(page, /^Select Program/, 'Maple House');
  await pick(page, /^Funding Stream/, 'Community Waiver');
  // Opens the choice of individuals once more and leaves it unchanged. Program and funding stream
  // must survive that, which `OHId` and `FSId` show below.
  await button(page, /^Individual, Lee/).click();
  await button(page, 'Back').click();
  await field(page, 'Starting Odometer').fill('1000');
  await pick(page, /^Trip Code/, 'Clinic visit');
  await save(page, 'Individual Log Created Successfully.');
  const [ride] = await services.bodies('resident-mileage-log/add');
  // Compares the whole ride, so a further field with a value would fail here. The id of the log is
  // accepted as any number.
  expect(ride).toEqual({
    Id: 0,
    FSId: 71,
    OHId: 7,
    MileageLogId: expect.any(Number),
    ReferenceTypeId: 88,
    ResidentId: 12,
    StartingReading: '1000',
    StartingReadingLocation: null,
    CustomCodeTitle: 'Clinic visit',
    CustomCodeId: 61,
  });

  // Nobody may be left on board.
  await expect(button(page, 'End Trip')).toBeHidden();
  await button(page, 'View Individual Transported, 1').click();
  await button(page, 'End Mileage').click();
  // The ending must be greater than the start, not equal to it: 1000 after 1000 is refused, 1050
  // is taken.
  await field(page, 'Ending Odometer').fill('1000');
  await button(page, 'Save').click();
  await expect(page.getByText('Ending Odometer Should be Greater Than Starting Odometer.')).toBeVisible();
  await button(page, 'Close').click();
  await field(page, 'Ending Odometer').fill('1050');
  await save(page, 'Individual Log Updated Successfully.');

  await button(page, 'End Trip').click();
  await field(page, 'Ending Location').fill('Clinic');
  await field(page, 'Ending').fill('1050');
  await save(page, 'Transportation Log Updated Successfully.');
  // The second save of this log, hence index 1. The total is derived, 1050 - 1000 = 50, and goes
  // out as text like the readings.
  expect((await services.bodies('/mileage/save'))[1]).toMatchObject({ endingMileage: '1050', totalMileage: '50' });
  await button(page, 'close').click();
  await expect(page.getByText('Pending')).toBeVisible();

  await button(page, 'Signature').click();
  await button(page, 'Sign Document').click();
  await drawSignature(page);
  await button(page, 'Save').click();
  await expect(page.getByText('Signature saved successfully!')).toBeVisible();
  await button(page, 'Done').click();
  await expect(page.getByText('(Staff)')).toBeVisible();
  // Once the staff signature is stored, no second one is offered.
  await expect(button(page, 'Sign Document')).toBeHidden();
  const [{ path }] = await services.bodies<{ path: string }>('/s3files/upload-url');
  expect(path).toMatch(/^244\/transpotation\/distanceLog\/signatures\/\d+\/\d+Signature_12\.jpeg$/);
  expect((await services.bodies('/signature/save/1029/'))[0]).toMatchObject({ noSig: '1', title: 'Staff' });
});

test('the odometer of a van is read from a photo', async ({ page, services, signedIn }) => {
  await services.clock(NOON);
  await signedIn();
  await openLog(page, 'Agency');
  await button(page, /VAN-12/).click();
  await expect(page.getByText('48213 Miles').first()).toBeVisible();
  await button(page, 'Add Entry').click();

  const window = page.waitForEvent('filechooser');
  await button(page, 'Read Starting from a photo').click();
  // The picture is taken on the spot, so no image file has to be kept for this test.
  const buffer = await page.screenshot();
  await (await window).setFiles({ name: 'odometer.png', mimeType: 'image/png', buffer });
  const photo = page.getByRole('img', { name: 'Photo of the odometer' });
  // Drags across the picture, 160 pixels to the right and 60 down, to mark the part that is to be
  // read. Both positions count from its top left corner.
  await photo.dragTo(photo, { sourcePosition: { x: 40, y: 100 }, targetPosition: { x: 200, y: 160 } });
  await button(page, 'Read').click();
  await expect(field(page, 'Starting')).toHaveValue('48213');

  await page.getByRole('checkbox', { name: 'Lights' }).click();
  await save(page, 'Transportation Log Created Successfully.');
  // Compares the complete list: one request, with the ticked item among the inspection options and
  // no rides.
  expect(await services.bodies('/vehicles/mileage/add')).toEqual([
    {
      vehicleId: 42,
      mileageDate: '03/06/2024 12:00 PM',
      readingUnit: 2,
      startingReading: '48213',
      isPreTripVehicleInspection: false,
      residentMileageLogs: [],
      inspectionTemplateOptions: [{ id: 302, title: 'Lights' }],
    },
  ]);
  // Nobody has been taken on board, so the trip can be ended at once, unlike the one above with an
  // open ride.
  await expect(button(page, 'End Trip')).toBeVisible();
});

test('two people on one trip: nobody’s ride or words get lost, and they decide where both wrote', async ({
  page,
  services,
  signedIn,
  colleague,
}) => {
  await signedIn();
  const lena = await colleague('lead');
  await openLog(page, 'Agency');
  await button(page, /VAN-12/).click();
  await button(page, 'Add Entry').click();
  await field(page, 'Starting').fill('48213');
  await save(page, 'Transportation Log Created Successfully.');
  await openLog(lena, 'Agency');
  await button(lena, /VAN-12/).click();
  // This form is opened before the ride exists. The ride added below must still be in what it
  // sends.
  await button(lena, 'End Trip').click();

  await button(page, 'Add Individual').first().click();
  await button(page, /^Individual, Select/).click();
  await page.getByRole('checkbox', { name: 'Lee, Grace' }).click();
  await button(page, 'Done').click();
  await pick(page, /^Select Program/, 'Maple House');
  await pick(page, /^Funding Stream/, 'Community Waiver');
  await field(page, 'Starting Odometer').fill('48213');
  await pick(page, /^Trip Code/, 'Clinic visit');
  await save(page, 'Individual Log Created Successfully.');
  await button(page, /^Row actions/)
    .first()
    .click();
  // The first person's form is opened before the other one saves, so it starts without the reading
  // 48250.
  await page.getByRole('menuitem', { name: 'Edit' }).click();

  await field(lena, 'Ending').fill('48250');
  await field(lena, 'Purpose Of Trip').fill('Swimming');
  await save(lena, 'Transportation Log Updated Successfully.');

  // Both have now written an ending reading, 48250 and 48260, so the page must ask. The purpose
  // was written by one person, and has to be carried over into the other's save.
  await field(page, 'Ending').fill('48260');
  await button(page, 'Save').click();
  await expect(page.getByText('Somebody has changed this meanwhile. Replace it?')).toBeVisible();
  await expect(page.getByRole('alertdialog').getByText('Ending Odometer')).toBeVisible();
  await button(page, 'Cancel').click();
  await expect(field(page, 'Ending')).toHaveValue('48260');
  // Creating the trip and the colleague's save make two requests. Cancelling keeps the typed
  // reading and sends nothing.
  expect(await services.requests('/vehicles/mileage/add')).toHaveLength(2);
  await button(page, 'Save').click();
  await button(page, 'Replace').click();
  await expect(page.getByText('Transportation Log Updated Successfully.')).toBeVisible();
  const ride = { residentName: 'Lee, Grace', fsId: 71 };
  // `slice(1)` drops the request that created the trip. The list of rides has to match in length
  // as well, so a lost or doubled ride fails.
  expect((await services.bodies('/vehicles/mileage/add')).slice(1)).toMatchObject([
    { endingReading: '48250', purposeOfTrip: 'Swimming', residentMileageLogs: [ride] },
    { endingReading: '48260', purposeOfTrip: 'Swimming', residentMileageLogs: [ride] },
  ]);
});

test('a supervisor finds somebody’s trips, and approves one', async ({ page, services, signedIn }) => {
  await signedIn('supervisor');
  await openLog(page, 'Personal');
  await expect(page.getByText('Groceries for Willow Court')).toBeVisible();
  // Clears the requests recorded so far, so that the list asked for on opening doesn't count
  // below.
  await services.forget();
  await button(page, 'Open Filters').click();
  await pick(page, /^Select Staff/, 'Nora Whitfield');
  await button(page, /^Time frame/)
    .last()
    .click();
  await page.getByText('This Week', { exact: true }).click();
  await page.getByRole('tab', { name: 'Desc' }).click();
  await button(page, 'Save').click();
  await expect(page.getByText('Groceries for Willow Court')).toBeHidden();
  // The week runs from Sunday, 2 March, at 00:00 to Saturday, 8 March, at 23:59. One request shows
  // that the filters are sent together on "Save", not one by one.
  expect(await services.bodies('/mileage/list')).toEqual([
    { isSelf: 0, userId: 12, startDate: '03/02/2025 00:00', endDate: '03/08/2025 23:59' },
  ]);

  // Picks the entry in the menu. If the trip has changed since it was listed, this leads to a
  // question, and the "Approve" button there has to be clicked as well.
  const approve = async () => {
    await button(page, 'Pending').click();
    await page.getByText('Approve', { exact: true }).click();
  };
  // Its driver has corrected it meanwhile.
  const body = { id: 5001, status: 0, mileageDate: '2025-03-07 03:00', startingMileage: 24110, totalMileage: 500 };
  // The two answers are used up in turn: 500 for the menu entry, 900 for the button in the
  // question. Both differ from what was shown before, so neither attempt may go through.
  await services.next({ path: '/main/api/mileage/details/5001', body });
  await services.next({ path: '/main/api/mileage/details/5001', body: { ...body, totalMileage: 900 } });
  await approve();
  await expect(page.getByText('Total Distance: 500')).toBeVisible();
  // And once more while the question stands.
  await button(page, 'Approve').click();
  await expect(page.getByText('Total Distance: 900')).toBeVisible();
  await button(page, 'Cancel').click();
  expect(await services.requests('/mileage/status/')).toEqual([]);
  // The prepared answers are spent, so the details agree with the page again and the approval goes
  // through without a question.
  await approve();
  await expect(button(page, 'Pending')).toBeHidden();
  await expect(page.getByText('Approved')).toHaveCount(2);

  // Open over midnight the week is still this one; the next one begins on Sunday.
  await services.clock('2025-03-09T00:01:00-05:00');
  // 9 March 2025 is a Sunday. The filter isn't touched: the timers of the page alone must move
  // "This Week" on, which leaves the list empty.
  await page.clock.runFor(61_000);
  await expect(page.getByText('No Transportation Log Found!')).toBeVisible();
  expect(await services.bodies('/mileage/status/')).toEqual([{ status: '1' }]);
});
