/*
 * Drives the trainings screen through joining a class, taking a quiz, filtering the list and
 * reading what concerns one person. The tests sign in, open the screen with `openTrainings`, and
 * several then reach a training through its `card`. Failures are set up right before the step that
 * should meet them, with `services.next` for a refused request and `loseAnswer` for one that
 * counts without the page hearing of it. What the page says is then checked against the requests
 * that the services received, which shows whether something was sent twice or not at all.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { button, loseAnswer } from './steps';

const LIST = '/training/api/stafftrainings/list';

async function openTrainings(page: Page) {
  await button(page, 'My Trainings').click();
  await expect(page.getByText('Training Management')).toBeVisible();
}
/** The card of a training, by its title. */
const card = (page: Page, title: string) =>
  page.getByRole('heading', { name: title, exact: true }).locator('xpath=../..');

test('a class is joined once, and stands on its training afterwards', async ({ page, services, signedIn }) => {
  await signedIn();
  await openTrainings(page);
  // The last class listed is full and the first has room. The full one is tried first, and the
  // empty request list shows that the page turns it down without asking the server to register
  // anyone.
  await card(page, 'Fire Safety').getByRole('button', { name: 'Register' }).click();
  await page
    .getByRole('button', { name: /^Class on/ })
    .last()
    .click();
  await button(page, 'Register').click();
  await expect(page.getByText(/^No Space available in the class to register/)).toBeVisible();
  await button(page, 'OK').click();
  expect(await services.requests('/log/update/')).toEqual([]);

  await page
    .getByRole('button', { name: /^Class on/ })
    .first()
    .click();
  await expect(page.getByText('Trainer: Ingrid Vasquez')).toBeVisible();
  // The second click of the double click must not register again. The comparison below expects a
  // list with exactly one body, so a repeated request would fail it.
  await button(page, 'Register').dblclick();
  await expect(page.getByText('Class Registered Successfully.')).toBeVisible();
  await button(page, 'Done').click();
  await expect(card(page, 'Fire Safety').getByText(/^Registered On/)).toBeVisible();
  expect(await services.bodies('/log/update/')).toEqual([
    {
      actualTrainingId: 31,
      bulkStaff: false,
      isTrainigInClassType: true,
      isWaitlisted: false,
      newSessionId: 501,
      oldSessionId: 0,
      parentTrainingId: 30,
      pickedSessionDate: '',
      previousStatus: 1,
      sessionStatus: 3,
      staffId: 12,
      status: 3,
      trainingTitle: 'Fire Safety',
      userTrainingId: 900,
    },
  ]);
});

test('whoever is in a class, though the answer got lost, joins no second one', async ({ page, services, signedIn }) => {
  await signedIn();
  await openTrainings(page);
  await card(page, 'Fire Safety').getByRole('button', { name: 'Register' }).click();
  await page
    .getByRole('button', { name: /^Class on/ })
    .first()
    .click();
  // The registration counts, but the page sees a failure. After "Close" the card has to show
  // "Registered On" from what the server knows, without a second POST.
  await loseAnswer(page, '/log/update/');
  await button(page, 'Register').click();
  await button(page, 'Close').click();
  await expect(card(page, 'Fire Safety').getByText(/^Registered On/)).toBeVisible();
  expect(await services.requests('/log/update/', 'POST')).toHaveLength(1);
});

test('whoever may be in a class is asked before registering again, and told which it is', async ({
  page,
  services,
  signedIn,
}) => {
  const classes = page.getByRole('button', { name: /^Class on/ });
  await signedIn();
  await openTrainings(page);
  await card(page, 'Fire Safety').getByRole('button', { name: 'Register' }).click();
  // The day is taken from the button's label before the class is opened, because the warning
  // further down has to name it. `getAttribute` may give null, hence the empty fallback.
  const day = ((await classes.first().getAttribute('aria-label')) ?? '').replace('Class on ', '');
  await classes.first().click();
  await loseAnswer(page, '/log/update/');
  // The look at the sessions fails too, so the page cannot tell whether the registration counted.
  // That is the case in which it has to ask before trying again.
  await services.next({ path: '/training/api/stafftrainings/sessions/', status: 500 });
  await button(page, 'Register').click();
  await button(page, 'Close').click();
  await classes.first().click();
  await button(page, 'Register').click();
  await expect(page.getByText(new RegExp(`you may already be in the class on ${day}`))).toBeVisible();
  // Declining leads back to the classes, and the one POST counted is still the first attempt.
  await button(page, 'Cancel').click();
  await expect(classes.first()).toBeVisible();
  expect(await services.requests('/log/update/', 'POST')).toHaveLength(1);
});

test('a quiz whose hand-in got no answer is known to be handed in', async ({ page, services, signedIn }) => {
  await signedIn();
  await openTrainings(page);
  await card(page, 'Safe Lifting').getByRole('button', { name: 'Quiz' }).click();
  await button(page, 'Start Lifting and moving').click();
  // Questions 1 to 3 are passed without an answer being given. Waiting for the number keeps a
  // press from landing on the question before.
  for (const number of [1, 2, 3]) {
    await expect(page.getByText(`Question ${number} of 4`)).toBeVisible();
    await button(page, 'Save & Next').click();
  }
  await expect(page.getByText('Question 4 of 4')).toBeVisible();
  await button(page, 'Submit').click();
  // "Submit" merely asks for confirmation, and "Yes" hands the quiz in. The loss and the failing
  // look are set up between the two, so that they meet the hand-in itself.
  await loseAnswer(page, '/exam/finish-exam');
  await services.next({ path: '/training/api/exam/staff-training-exam-details/', status: 500 });
  await button(page, 'Yes').click();
  await expect(page.getByText('It may have been handed in.')).toBeVisible();
  // The failure set up above was for one request, so this look gets through and finds the quiz
  // handed in. No second hand-in may be sent for that.
  await button(page, 'Check again').click();
  await button(page, 'Done').click();
  await expect(card(page, 'Safe Lifting').getByText('Quiz Pending')).toBeVisible();
  expect(await services.requests('/exam/finish-exam', 'POST')).toHaveLength(1);
});

test('a quiz is taken, survives a lost save, and is handed in', async ({ page, services, signedIn }) => {
  await signedIn();
  await openTrainings(page);
  await card(page, 'Safe Lifting').getByRole('button', { name: 'Quiz' }).click();
  // A locked quiz is tried first: it has to explain itself and leave the other one free to start.
  await button(page, 'Start Using the hoist').click();
  await expect(page.getByText('Quiz Locked, Please wait for unlock.')).toBeVisible();
  await button(page, 'Close').last().click();
  await button(page, 'Start Lifting and moving').click();
  await expect(page.getByText('Question 1 of 4')).toBeVisible();

  await page.getByRole('radio', { name: 'The emergency number' }).click();
  // Fails one save. The page has to stay on question 1 with the choice still made, so that
  // pressing the same button again is enough.
  await services.next({ path: '/training/api/exam/save-exam-answers', status: 500 });
  await button(page, 'Save & Next').click();
  await expect(page.getByText('Something went wrong, Try again')).toBeVisible();
  await button(page, 'OK').click();
  await expect(page.getByRole('radio', { name: 'The emergency number' })).toBeChecked();
  await button(page, 'Save & Next').click();
  await expect(page.getByText('Question 2 of 4')).toBeVisible();
  // The failed attempt is logged as well, so the first body is skipped and the retry is read. Its
  // first entry has to carry the answers again, although the first save was refused.
  const [, [saved]] = await services.bodies<{ answers: { singleAnswer: number }[] }[]>('save-exam-answers');
  expect(saved.answers.map(({ singleAnswer }) => singleAnswer)).toEqual([1, 1, 1]);

  await page.getByRole('checkbox', { name: 'The way is clear' }).click();
  await button(page, 'Save & Next').click();
  await page.getByRole('textbox', { name: 'Answer 2' }).fill('Put the hoist away');
  await button(page, 'Save & Next').click();
  await expect(page.getByText('Question 4 of 4')).toBeVisible();
  await page.getByRole('textbox').fill('Always with the hoist');
  await button(page, 'Submit').click();
  // The hand-in succeeds and it is the request for the details afterwards that fails. The page
  // must still say that the quiz was handed in; "Try again" then fetches the answers and sends
  // nothing in anew.
  await services.next({ path: '/training/api/exam/staff-training-exam-details/77', status: 500 });
  await button(page, 'Yes').click();
  await button(page, 'OK').click();
  await expect(page.getByText('Your quiz was handed in.')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(page.getByText('Put the hoist away')).toBeVisible();
  await expect(page.getByText('Always with the hoist')).toBeVisible();
  await button(page, 'Done').click();
  await expect(card(page, 'Safe Lifting').getByText('Quiz Pending')).toBeVisible();
});

test('a failure is not shown as nothing to learn, and a filter says that it is on', async ({
  page,
  services,
  signedIn,
}) => {
  // Set up before the sign-in, so that the first request for the list fails. An empty list and a
  // failed one have to read differently, which is why "No Training Found" must stay hidden.
  await services.next({ path: LIST, status: 500 });
  await signedIn();
  await openTrainings(page);
  await expect(page.getByText('The trainings could not be loaded.')).toBeVisible();
  await expect(page.getByText('No Training Found')).toBeHidden();
  await button(page, 'Try again').click();
  await expect(card(page, 'Fire Safety')).toBeVisible();

  await button(page, 'Filters').click();
  // Applying without a type has to be refused with a message, and the filter stays open to be
  // filled in.
  await button(page, 'Apply Filter').click();
  await expect(page.getByText('Please Select Type of Training')).toBeVisible();
  await button(page, 'OK').click();
  await page.getByText('Select Type', { exact: true }).click();
  await button(page, 'Expiring Soon').click();
  await button(page, 'Month').click();
  // Six months counted from 2025-03-07 give the `durationDate` of 2025-09-07 expected below.
  await page.getByLabel('Number').fill('6');
  await button(page, 'Apply Filter').click();
  await expect(button(page, 'Filters, on')).toBeVisible();
  await expect(card(page, 'Medication Basics')).toBeVisible();
  await expect(card(page, 'Fire Safety')).toBeHidden();
  // Earlier requests for the list went out without this filter, so the last one is compared.
  expect((await services.bodies(LIST)).at(-1)).toEqual({
    trainingSource: 1,
    staffId: 12,
    reportType: 'expirSoon',
    durationDate: '2025-09-07',
  });
  await button(page, 'Filters, on').click();
  await button(page, 'Reset').click();
  await expect(card(page, 'Fire Safety')).toBeVisible();
});

test('what concerns one person is found by program, and read', async ({ page, services, signedIn }) => {
  // The failing list is the one behind the "Program" field. The people have to be shown all the
  // same, and "Try again" inside the field fetches the programs.
  await services.next({ path: '/main/api/user/get-assigned-oh/12', status: 500 });
  await signedIn();
  await openTrainings(page);
  await page.getByRole('tab', { name: 'Individuals' }).click();
  await expect(button(page, 'Grace Lee, 66.67%')).toBeVisible();
  await button(page, /^Program/).click();
  await button(page, 'Try again').click();
  await button(page, 'Willow Court').click();
  // Grace Lee was visible before the program was chosen, so her absence shows that the choice
  // narrows the list.
  await expect(button(page, 'Grace Lee, 66.67%')).toBeHidden();
  await button(page, 'Henrik Solberg, 100.00%').click();
  await expect(page.getByRole('heading', { name: 'Walking frame (Assistive Devices)' })).toBeVisible();
  await button(page, 'Material').last().click();
  await expect(page.getByText('No Material Links Found')).toBeVisible();
});
