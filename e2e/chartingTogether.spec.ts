/** Two people at one service. */
import { findService, provide } from './chartingSteps';
import { expect, test } from './fixtures';
import { button, hold, lose } from './steps';

const DETAIL = '/caretracker/api/v2/caretracker/service-details';
const LOG = '/caretracker/api/v2/caretracker/log';

// Four in the afternoon puts both the 08:00 AM and the 02:00 PM entry behind the page's clock. The
// fixture starts the day at 06:00, so this has to run before anybody signs in.
test.beforeEach(({ services }) => services.clock('2025-03-07T16:00:00-05:00'));

test('a reminder that a colleague has charted meanwhile is not charted again', async ({
  page,
  services,
  signedIn,
  colleague,
}) => {
  const entry = (on: typeof page) => button(on, /^08:00 AM/);
  const charted = page.getByText('Service Charted by ');
  const form = page.getByText('Service Name');
  await signedIn();
  await findService(page, 'Lee, Grace', 'Morning routine');
  await expect(entry(page)).toBeVisible();

  // Nobody waits for a look that fails, or long for one that doesn't end.
  await page.clock.runFor(61_000);
  // A failed look still lets the form open. The second look, further down, stays unanswered, and
  // the form opens once the page's clock has moved three seconds on.
  await lose(page, DETAIL);
  await entry(page).click();
  await expect(form).toBeVisible();
  await button(page, 'Back').last().click();
  await expect(entry(page)).toBeEnabled();
  await page.clock.runFor(61_000);
  const look = await hold(page, DETAIL);
  await entry(page).click();
  // Until the request has left, a disabled entry proves nothing; checking sooner would race the
  // click.
  await look.asked;
  await expect(entry(page)).toBeDisabled();
  await page.clock.runFor(3000);
  await expect(form).toBeVisible();
  // The answer arrives when the form is already open. Going back must find the entry usable, so a
  // late look may not leave it disabled.
  await look.answer();
  await button(page, 'Back').last().click();
  await expect(entry(page)).toBeEnabled();

  // The colleague has a browser context and a clock of their own, so running page.clock forward
  // moves nothing here. The services are shared, and the requests counted below come from both
  // pages.
  const other = await colleague('lead');
  await findService(other, 'Lee, Grace', 'Morning routine');
  await provide(other, /^08:00 AM/);
  await button(other, 'Save').click();
  // Awaited so that the log is stored before the first page looks again; otherwise that look could
  // still find the entry open.
  await expect(other.getByText('Success')).toBeVisible();

  await page.clock.runFor(61_000);
  await entry(page).click();
  await expect(charted).toBeVisible();
  await expect(entry(page)).toHaveCount(0);
  await expect(form).toHaveCount(0);
  // The one POST is the colleague's save. The click on the first page led to a look and to no
  // second log.
  expect(await services.requests(LOG, 'POST')).toHaveLength(1);

  // The page also looks by itself when the app is in front again.
  await services.forget();
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  // Earlier looks are forgotten by now, so the single request belongs to the event. It goes out
  // some time after the dispatch, hence the polling.
  await expect.poll(() => services.requests(DETAIL)).toHaveLength(1);
  await expect(charted).toBeVisible();
});

test('a corrected log keeps what a colleague has written in it meanwhile', async ({
  page,
  services,
  signedIn,
  colleague,
}) => {
  const notes = (on: typeof page) => on.getByRole('textbox', { name: 'Notes' });
  // Waiting for the form matters to the order of the test: the first page must have the old log
  // open before the colleague saves a newer one.
  const edit = async (on: typeof page) => {
    await button(on, /^Row actions/).click();
    await on.getByText('Edit', { exact: true }).last().click();
    await expect(button(on, /^BM Types/)).toBeVisible();
  };
  const pick = async (kind: string) => {
    await button(page, /^BM Types/).click();
    await page.getByRole('checkbox', { name: kind, exact: true }).click();
    await button(page, 'Done').click();
  };
  await signedIn();
  await findService(page, 'Solberg, Henrik', 'Bowel movement');
  await provide(page, /^02:00 PM/);
  await pick('Small');
  await button(page, 'Save').click();
  await expect(page.getByText('Success')).toBeVisible();
  await edit(page);

  const other = await colleague('lead');
  await findService(other, 'Solberg, Henrik', 'Bowel movement');
  await edit(other);
  await notes(other).fill('Fell on the stairs, watch his knee.');
  await button(other, 'Save').click();
  await expect(other.getByText('Success')).toBeVisible();

  await pick('Soft');
  // Refuses one save only. The first attempt fails, yet the form then shows the colleague's note,
  // which nobody typed on this page, and the second attempt goes through with it.
  await services.next({ method: 'POST', path: LOG, status: 500 });
  await button(page, 'Save').click();
  await expect(page.getByText('Something Went Wrong')).toBeVisible();
  await button(page, 'Close').click();
  await expect(notes(page)).toHaveValue('Fell on the stairs, watch his knee.');
  await button(page, 'Save').click();
  await expect(page.getByText('Success')).toBeVisible();
  // Small was saved first, Soft was added in the stale form, and the note came from the colleague;
  // the last body has to carry all three.
  const both = { Notes: 'Fell on the stairs, watch his knee.', bMRecord: { small: 'True', soft: 'True' } };
  expect((await services.bodies(LOG, 'POST')).at(-1)).toMatchObject(both);

  // Where both have written the same field, the person decides.
  await edit(page);
  // Both forms are open on the same log before either is saved. Opened after the colleague's save,
  // the first page would already know the new note and there would be no conflict.
  await edit(other);
  await notes(other).fill('Knee is swollen.');
  await button(other, 'Save').click();
  await expect(other.getByText('Success')).toBeVisible();
  await notes(page).fill('Calm');
  await button(page, 'Save').click();
  await expect(page.getByRole('alertdialog').getByText(/Notes.*Knee is swollen\./)).toBeVisible();
  await button(page, 'Cancel').click();
  await expect(notes(page)).toHaveValue('Calm');
  // After Cancel the latest POST is still the colleague's, so “Calm” stands in the form but was
  // not sent.
  expect((await services.bodies(LOG, 'POST')).at(-1)).toMatchObject({ Notes: 'Knee is swollen.' });
});

test('two people who take different readings of one log keep both, and what replaces a colleague’s words goes out', async ({
  page,
  services,
  signedIn,
  colleague,
}) => {
  // A filled reading has its unit behind its name.
  const field = (on: typeof page, name: string) => on.getByRole('textbox', { name: new RegExp(`^${name}(, [^,]+)?$`) });
  const edit = async (on: typeof page) => {
    await button(on, /^Row actions/).click();
    await on.getByText('Edit', { exact: true }).last().click();
    await expect(field(on, 'Blood Sugar')).toHaveValue('120');
  };
  const save = async (on: typeof page) => {
    await button(on, 'Save').click();
    await expect(on.getByText('Success')).toBeVisible();
  };
  const lastLog = async () => (await services.bodies(LOG, 'POST')).at(-1);
  await signedIn();
  await findService(page, 'Lee, Grace', 'Full health check');
  await provide(page, '1 - 31 Mar');
  await field(page, 'Blood Sugar').fill('120');
  await save(page);
  await edit(page);

  const other = await colleague('lead');
  await findService(other, 'Lee, Grace', 'Full health check');
  await edit(other);
  await field(other, 'Steps').fill('4000');
  await save(other);
  await field(page, 'Water drunk').fill('3');
  // The save is held for 31 seconds of the page's clock, until the form can be closed out of its
  // waiting state. Save is not clicked again before the body is checked, so the 4000 steps were
  // merged before that request went out.
  const late = await hold(page, LOG);
  await button(page, 'Save').click();
  await late.asked;
  await page.clock.runFor(31_000);
  await button(page, 'Close').click();
  await expect(field(page, 'Steps')).toHaveValue('4000');
  await late.answer();
  expect(await lastLog()).toMatchObject({
    readings: expect.arrayContaining([
      expect.objectContaining({ id: 1211, value: '3' }),
      expect.objectContaining({ id: 1212, value: '4000' }),
    ]),
  });

  // The same form again: it was stored, but doesn't stand there any more.
  await edit(other);
  // The colleague turns the stored 3 into 5, while the first form still says 3. Saving it again
  // would overwrite a newer value, so the dialog quotes the 5, and only Replace sends the 3.
  await field(other, 'Water drunk').fill('5');
  await save(other);
  await button(page, 'Save').click();
  await expect(page.getByRole('alertdialog').getByText('Water drunk: “5”')).toBeVisible();
  await button(page, 'Replace').click();
  await expect(page.getByText('Success').last()).toBeVisible();
  expect(await lastLog()).toMatchObject({
    readings: expect.arrayContaining([expect.objectContaining({ id: 1211, value: '3' })]),
  });
});
