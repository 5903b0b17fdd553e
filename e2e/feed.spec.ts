/*
 * Takes the wall of posts through the built app: writing, sending in again, approving, commenting,
 * reloading after a failure and reading one person's posts. The tests sign in, reach the wall by
 * its buttons and find a post by its text; where the request matters, they also compare what the
 * local services received. They rely on seeded posts, people and numbers, which the fixture
 * restores before each test, so none depends on another. A reply that is to fail or wait has to be
 * arranged before the click that causes the request.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { button, hold } from './steps';

/**
 * Part of a path is enough to find a request: further down, 'approve-deny' alone finds the full
 * paths.
 */
const SAVE = '/vellory/posts/save';

/**
 * Waits for a seeded post, so callers begin on a loaded wall. The test of a wall that fails to
 * load cannot use this and clicks its own way in.
 */
async function openWall(page: Page) {
  await button(page, /^Pinloom/)
    .first()
    .click();
  await expect(page.getByText('First tomatoes of the year!')).toBeVisible();
}
/** The card that holds a text. */
const card = (page: Page, text: string) =>
  page
    .locator('div')
    .filter({ has: page.getByText(text, { exact: true }) })
    .filter({ has: button(page, /Likes$/) })
    .last();
/**
 * The card is the innermost block with both the text and a Likes button, so the menu opened is
 * that of this post. The entry is then sought on the whole page, not inside the card.
 */
const choose = async (page: Page, text: string, entry: string) => {
  await card(page, text).getByRole('button', { name: 'Select Option' }).click();
  await page.getByText(entry, { exact: true }).last().click();
};

test('a post goes out once, waits for its review, and shows who is in it', async ({
  page,
  context,
  services,
  signedIn,
}) => {
  await signedIn();
  await openWall(page);
  await button(page, 'Create New Post').click();
  // Without a position the post goes out all the same.
  await button(page, 'No').click();
  // Nothing is written yet, so this click only brings up a message to close. The comparison below,
  // with its single body, shows that it saved nothing.
  await button(page, 'Post').click();
  await button(page, 'Ok').click();
  await page.getByLabel(/great things/).fill('A sunny day');
  // Holding the save keeps the first click's request open while the second click lands; one body
  // must come of the two.
  const saving = await hold(page, SAVE);
  await button(page, 'Post').dblclick();
  await expect(page.getByText('Updating your post')).toBeVisible();
  await saving.answer();
  await expect(page.getByText('Updating your post')).toBeHidden();
  await expect(card(page, 'A sunny day').getByText('Pending for Review')).toBeVisible();
  // Without a position or a photo the fields are still sent, as zeros and empty texts. The
  // comparison is exact, so an extra or missing field fails it.
  const nowhere = { address: '', longitude: 0, latitude: 0 };
  const picture = { url: '', size: 200, type: 'jpg', thumbnail: '' };
  expect(await services.bodies(SAVE)).toEqual([
    { tags: '', postContent: 'A sunny day', images: [picture], ...nowhere, status: '1' },
  ]);

  // Granted only now, so that the first post really went out without a position.
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: 40.1, longitude: -74.2 });
  await button(page, 'Create New Post').click();
  await expect(page.getByText(/^12 Juniper Lane/)).toBeVisible();
  await page.getByLabel(/great things/).fill('Look!');
  await button(page, 'Add to the post').click();
  // The wait starts before the click and is awaited after it; started later, it could miss the
  // chooser.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Photo').click();
  await (await chooser).setFiles('src/assets/img/icon.png');
  await expect(page.getByRole('img', { name: 'Chosen photo' })).toBeVisible();
  await button(page, 'Add to the post').click();
  await button(page, 'Individuals').click();
  await page.getByRole('checkbox', { name: 'Lee Grace' }).click();
  await button(page, 'Done').click();
  await expect(button(page, '#Lee Grace')).toBeVisible();
  await button(page, 'Post').click();
  const posted = card(page, 'Look!');
  await expect(posted.getByRole('link', { name: '#Lee Grace' })).toBeVisible();
  await posted.getByRole('button', { name: /^Picture by/ }).click();
  await expect(page.getByRole('dialog').getByRole('img')).toBeVisible();
  // Skips the first post's body. In the second, the tagged person appears as the id 12 in a text,
  // and the photo as a path such as images/123.4.jpg, although a PNG was chosen.
  const [, { tags, images, latitude }] = await services.bodies<Record<string, unknown>>(SAVE);
  expect({ tags, images, latitude }).toEqual({
    tags: '12',
    images: [expect.objectContaining({ url: expect.stringMatching(/^images\/[\d.]+\.jpg$/) })],
    latitude: 40.1,
  });
});

test('a denied post is sent in again, and reads so at once', async ({ page, services, signedIn }) => {
  await signedIn();
  await openWall(page);
  const text = 'Grace and her sister, who does not want to be shown.';
  await expect(card(page, text).getByText('Denied')).toBeVisible();
  await choose(page, text, 'Repost');
  await page.getByLabel(/great things/).fill('Grace at the piano.');
  await button(page, 'Update').click();
  // The new state is expected before the wait for the saving message to go; the menu is opened
  // only after that.
  await expect(card(page, 'Grace at the piano.').getByText('Pending for Review')).toBeVisible();
  await expect(page.getByText('Updating your post')).toBeHidden();
  await card(page, 'Grace at the piano.').getByRole('button', { name: 'Select Option' }).click();
  await expect(page.getByText('Edit', { exact: true })).toBeVisible();
  expect(await services.bodies(SAVE)).toMatchObject([{ postId: 805, tags: '12', status: '1' }]);
});

test('an approver decides on the posts that wait', async ({ page, services, signedIn }) => {
  await signedIn('owner');
  await openWall(page);
  await button(page, 'Approved').click();
  await page.getByText('Pending for Review').click();
  const text = 'New van, new playlist.';
  // Refuses the first decision only. The loop takes the same steps twice, so the post must still
  // be in the list after the failure for the second round to find it.
  await services.next({ path: '/main/api/vellory/posts/approve-deny/804/2', status: 403 });
  for (const message of ['Your decision was not saved', 'Post Status Updated Successfully!']) {
    await choose(page, text, 'Approve');
    await button(page, 'Yes').click();
    await expect(page.getByText(message)).toBeVisible();
  }
  await button(page, 'OK').click();
  await expect(page.getByText(text)).toBeHidden();
  await expect(page.getByText('NO RECORD FOUND')).toBeVisible();
  // Both attempts carry the decision in the path alone, with no body.
  expect((await services.requests('approve-deny')).map(({ path, body }) => [path, body])).toEqual([
    ['/main/api/vellory/posts/approve-deny/804/2', undefined],
    ['/main/api/vellory/posts/approve-deny/804/2', undefined],
  ]);
});

test('comments are read from old to new, written, and deleted', async ({ page, signedIn }) => {
  await signedIn();
  await openWall(page);
  const cards = card(page, 'Walt beat everybody at cards again.');
  await cards.getByRole('button', { name: '20 Comments' }).click();
  // Turns the visible comments into their round numbers, in page order. A comment without a round
  // counts as 0, which is how the new one shows up in the lists below.
  const rounds = async () =>
    (
      await page
        .getByLabel(/ says /)
        .filter({ visible: true })
        .allTextContents()
    ).map((text) => Number(/Round (\d+)/.exec(text)?.[1] ?? 0));
  const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index);
  // Fifteen of the twenty comments come first: the newest, with the oldest of them on top.
  await expect.poll(rounds).toEqual(range(6, 20));

  // The lone < has to survive as text, while the asterisks vanish and set their word in bold.
  await page.getByLabel('Write a comment').fill('Pain <moderate, *call* the nurse');
  await button(page, 'Save comment').click();
  const mine = page.getByLabel('Nora Whitfield says Pain');
  await expect(mine).toContainText('Pain <moderate, call the nurse');
  await expect(page.getByText('call', { exact: true })).toHaveCSS('font-family', /Bold/);
  await button(page, 'Load More').click();
  // Rounds 1 to 5 are put in front, and the new comment, as 0, stays at the end.
  await expect.poll(rounds).toEqual([...range(1, 20), 0]);
  // The one that stood on top stays in view.
  await expect(page.getByLabel(/ says .*Round 6\b/)).toBeInViewport();

  // Held down for 700 milliseconds: the long press, not a tap, asks about deleting.
  await mine.click({ delay: 700 });
  await button(page, 'Yes').click();
  await expect.poll(rounds).toEqual(range(1, 20));
  // The drawer's button comes up in the arrow's place, and must not take the second click.
  await button(page, 'Back').dblclick();
  await expect(cards.getByRole('button', { name: '20 Comments' })).toBeVisible();
  await expect(button(page, 'Close drawer')).toBeHidden();
});

test('a wall that did not come says so, and further pages follow the scrolling', async ({
  page,
  services,
  signedIn,
}) => {
  await signedIn();
  await services.next({ path: '/main/api/vellory/posts/list', status: 500 });
  await button(page, /^Pinloom/)
    .first()
    .click();
  await button(page, 'Try again').click();
  await expect(page.getByText('First tomatoes of the year!')).toBeVisible();
  // Counts at once instead of retrying: after a failed load, an empty wall must not be claimed
  // beside the posts.
  expect(await page.getByText('NO RECORD FOUND').count()).toBe(0);
  // Scrolls again until the older post appears, since one turn of the wheel may come before the
  // wall is ready to load more. The short inner timeout keeps each try brief.
  await expect(async () => {
    await page.mouse.move(200, 600);
    await page.mouse.wheel(0, 3000);
    await expect(page.getByText('A long walk at home.')).toBeVisible({ timeout: 300 });
  }).toPass();
});

test('one person’s posts are reached from the list of people', async ({ page, services, signedIn }) => {
  await signedIn();
  await button(page, /^Individuals/)
    .first()
    .click();
  await button(page, 'More about Lee, Grace').click();
  await page.getByText('Pinloom', { exact: true }).last().click();
  await expect(page.getByText('A quiet evening on the porch.')).toBeVisible();
  // A missing text counts as hidden at once, so this means something only after the person's own
  // post has appeared.
  await expect(page.getByText('Walt beat everybody')).toBeHidden();
  // The narrowing is done by the request, with the person's id 12, and not by hiding posts already
  // loaded.
  expect(await services.bodies('/posts/list')).toEqual([{ take: 15, skip: 0, tagIds: 12, status: 2 }]);
  await button(page, /^Nora Whitfield says/)
    .first()
    .click();
  await expect(page.getByText('nora.whitfield@example.org')).toBeVisible();
});
