/** Charting for a day that is past. */
import { findService, provide, setTime } from './chartingSteps';
import { expect, test } from './fixtures';
import { button } from './steps';

test('services left open past midnight are not charted for yesterday with the hour of today', async ({
  page,
  services,
  signedIn,
}) => {
  const sent = () => services.bodies('/caretracker/api/v2/caretracker/log', 'POST');
  const save = () => button(page, 'Save').last().click();
  await services.clock('2025-03-06T16:00:00-05:00');
  await signedIn();
  await findService(page, 'Ferraro, Dominic', 'Walk outdoors');
  // The clock moves to the next morning while the list of 6 March stays open, with no new sign-in
  // or reload.
  await services.clock('2025-03-07T08:10:00-05:00');
  await provide(page, /^As Needed/);
  await save();
  const today = page.getByRole('alertdialog', { name: 'Not today?' });
  await expect(today.getByText(/^This would be charted for 3\/6\/2025, 8:1\d AM\./)).toBeVisible();
  await button(page, 'Cancel').click();

  // The end stays when the start is set.
  await setTime(page, 'Service Start Time', '20:00');
  await save();
  const end = page.getByRole('alertdialog', { name: 'Is the end right?' });
  // From 20:00 to about 8:10 is some twelve hours. The last digit stays open because the clock
  // runs on.
  await expect(end.getByText(/^12 hours: the end is still 8:1\d AM\.$/)).toBeVisible();
  await button(page, 'Cancel').click();
  expect(await sent()).toEqual([]);
  await setTime(page, 'Service End Time', '20:30');
  await save();
  await expect(page.getByText('Success')).toBeVisible();
  // One request only, as both cancelled saves sent nothing; 20:00 to 20:30 gives the 30 minutes.
  expect(await sent()).toMatchObject([{ ServiceTime: '3/6/2025 20:00', MinsTakenToComplete: 30 }]);

  // Whoever means it is asked once: a refusal can't be given a time.
  await provide(page, /^As Needed/);
  await save();
  await today.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('Success')).toBeVisible();
  await provide(page, /^As Needed/);
  // The same save as before, now without a question: the confirmation given once still holds.
  await save();
  await expect(page.getByText('Success')).toBeVisible();
  // The walk at 20:00, the confirmed one and the one saved without asking.
  expect(await sent()).toHaveLength(3);
});
