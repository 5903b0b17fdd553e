/*
 * Drives the message board in a browser, from writing and answering to forwarding and changing who
 * takes part, and checks it against the services behind it. The tests look at what the page shows,
 * and the first two also read the body that went out with the PUT. A second person comes in either
 * by a new token in the same page or by a page of their own. Where timing matters, a request is
 * held or its answer lost on purpose, and that has to be arranged before the click that sends it.
 */
import type { Page } from '@playwright/test';
import type { Controls } from '../services/controls';
import { expect, test } from './fixtures';
import { tokenFor } from './signedIn';
import { button, hold, loseAnswer, scroll } from './steps';

/**
 * Clicking a locator that matches several elements throws, so the hidden ones are dropped and the
 * last visible one is taken. The locator is looked up anew at each use, so it may be made before
 * the button exists.
 */
const shown = (page: Page, name: string | RegExp) => button(page, name).filter({ visible: true }).last();
/**
 * Not narrowed to one match, so that a count of zero can be checked. Callers that expect several
 * matches add their own `.last()`.
 */
const text = (page: Page, words: string) => page.getByText(words).filter({ visible: true });
/** Somebody else takes the phone. */
async function become(page: Page, services: Controls, user: string) {
  const token = await tokenFor(services, user);
  // Session storage belongs to the tab and the origin, so the page must already be in the app
  // here. It outlives the `goto` that follows, and the app starts with the new token.
  await page.evaluate((session) => sessionStorage.setItem('usertoken', session), token);
  await page.goto('/');
  // Fires the timers that fall due within two seconds, without waiting that long.
  await page.clock.runFor(2000);
}
const openBoard = (page: Page) =>
  button(page, /^Message Board/)
    .first()
    .click();

test('a message to a group goes out with its picture, is answered, and the answer is read', async ({
  page,
  services,
  signedIn,
}) => {
  await signedIn();
  await expect(button(page, 'Message Board, 1 Message')).toBeVisible();
  await openBoard(page);
  await shown(page, 'Compose Message').click();
  await page.getByText('Select Staff').first().click();
  await shown(page, /^Groups/).click();
  await page.getByRole('checkbox', { name: 'Nurses on call' }).click();
  await shown(page, 'Done').click();
  // The first "Done" confirms the group, and its member must then be ticked in the staff list. The
  // second "Done" leaves that list.
  await expect(page.getByRole('checkbox', { name: 'Hanna Lindqvist' })).toBeChecked();
  await shown(page, 'Done').click();
  await page.getByPlaceholder('Subject').fill('Walter');
  const box = page.getByPlaceholder('Write a message here');
  // The `<` and the line break are there for the check of `Details`: with " me" typed later, the
  // text has to arrive as `<p>BP &lt; 90<br>Call me</p>`.
  await box.fill('BP < 90\nCall');
  const { width, height } = page.viewportSize()!;
  const question = page.getByRole('checkbox', { name: /^Allow recipients/ });
  await expect(question).toBeInViewport();
  // As above a keyboard: the text gets the room, and goes on where it was.
  await page.setViewportSize({ width, height: 380 });
  await expect(question).not.toBeInViewport();
  await expect(shown(page, 'Picture')).toBeInViewport();
  // Keys go to whatever has the focus. `fill` would set the focus itself and hide that the smaller
  // window had taken it away or moved the cursor.
  await page.keyboard.type(' me');
  await page.setViewportSize({ width, height });
  // The wait begins before the click and is awaited after it, otherwise the event could pass
  // unnoticed.
  const chooser = page.waitForEvent('filechooser');
  await shown(page, 'Picture').click();
  await (await chooser).setFiles('src/assets/img/icon.png');
  await shown(page, 'Send').click();
  await expect(page.getByText('Message Sent')).toBeVisible();
  await shown(page, 'Done').click();
  const first = button(page, /Subject: Walter BP < 90\s+Call me/);
  await expect(first).toBeVisible();
  const [sent] = await services.bodies<{ Details: string; Attachments: string[] }>('/board/live/thread', 'PUT');
  expect(sent.Details).toBe('<p>BP &lt; 90<br>Call me</p>');
  // The file name is split at its extension with a number in between: `icon.png` becomes
  // `icon|…|.png`. The pattern accepts any digits and dots there.
  expect(sent.Attachments).toEqual([expect.stringMatching(/^icon\|[\d.]+\|\.png$/)]);

  await become(page, services, 'near');
  // Her password ends soon.
  await shown(page, 'Cancel').click();
  await openBoard(page);
  await button(page, /Unread.*Subject: Walter BP/).click();
  await expect(text(page, 'Call me')).toBeVisible();
  await shown(page, 'Reply').click();
  await page.getByPlaceholder('Write a message here').fill('On my way');
  await shown(page, 'Send').click();
  await expect(page.getByText('Message Sent')).toBeVisible();
  await shown(page, 'Done').click();
  await expect(text(page, 'On my way')).toBeVisible();

  await become(page, services, 'staff');
  await openBoard(page);
  await button(page, /Unread.*1 Reply.*Subject: Walter BP/).click();
  await expect(text(page, 'On my way')).toBeVisible();
});

test('a conversation is passed on with words of one’s own above it', async ({ page, services, signedIn }) => {
  await signedIn('supervisor');
  await openBoard(page);
  await button(page, /Subject: Walter/).click();
  await shown(page, 'Forward').click();
  const box = page.locator('iframe[title="Write a message here"]').contentFrame().getByRole('textbox');
  // The quoted conversation must have arrived before Control+Home, which can put the cursor ahead
  // of it only then.
  await expect(box).toContainText('Forwarded message');
  await box.press('Control+Home');
  // Typed key by key, as `fill` would replace the quote.
  await box.pressSequentially('2 tablets, please read.');
  await page.getByText('Select Staff').first().click();
  await page.getByRole('checkbox', { name: 'Tobias Kern' }).click();
  await shown(page, 'Done').click();
  await expect(box).toContainText('2 tablets, please read.');
  await shown(page, 'Send').click();
  await expect(page.getByText('Message Sent')).toBeVisible();
  await shown(page, 'Done').click();
  await shown(page, 'Refresh').click();
  await expect(button(page, /Subject: FWD-Walter 2 tablets, please read\./)).toBeVisible();
  const [{ Attachments, Details }] = await services.bodies<Record<string, unknown>>('/board/live/thread', 'PUT');
  // The files of the conversation go along although nothing was attached here.
  expect(Attachments).toEqual(['hall|2002.5|.jpg', 'checks|340.5|.txt']);
  expect(Details).toContain('BP &lt; 90');
  expect(Details).toMatch(/^<p>2 tablets, please read\.<br><br>-/);
});

test('a long conversation is read to its end, and its files open', async ({ page, context, signedIn }) => {
  await signedIn();
  await openBoard(page);
  await button(page, /Subject: Who can take/).click();
  // Scrolls and looks again until the last answer is there. The short timeout inside keeps each
  // round brief, so that a miss leads to the next scroll.
  await expect(async () => {
    await scroll(page, 4000);
    await expect(text(page, 'Answer 100:')).toBeVisible({ timeout: 300 });
  }).toPass();
  await shown(page, 'Back').click();
  await button(page, /Subject: Walter/).click();
  // Waits on the context, not the page, because the file opens in a page of its own.
  const opened = context.waitForEvent('page');
  await page.getByRole('link', { name: 'hall|2002.5|.jpg' }).click();
  await expect((await opened).locator('path')).toBeAttached();
});

test('what a colleague has written while an answer was begun is there on the way back', async ({
  page,
  signedIn,
  colleague,
}) => {
  await signedIn();
  await openBoard(page);
  await button(page, /Subject: Walter/).click();
  // The conversation must be on the screen before the colleague writes, or it would arrive with
  // the answer already in it and the test would prove nothing.
  await expect(shown(page, 'Reply All')).toBeVisible();
  const other = await colleague('supervisor');
  await openBoard(other);
  await button(other, /Subject: Walter/).click();
  await shown(other, 'Reply All').click();
  await other.getByPlaceholder('Write a message here').fill('Call 911 now');
  await shown(other, 'Send').click();
  await expect(other.getByText('Message Sent')).toBeVisible();

  await shown(page, 'Reply All').click();
  await expect(page.getByPlaceholder('Write a message here')).toBeVisible();
  await expect(text(page, 'Call 911 now')).toHaveCount(0);
  await shown(page, 'Back').click();
  await expect(text(page, 'Call 911 now')).toBeVisible();
});

test('after a lost answer the way back leads to what the board has', async ({ page, signedIn }) => {
  await signedIn('supervisor');
  await openBoard(page);
  await button(page, /Subject: Walter/).click();
  await shown(page, 'People').click();
  await page.getByRole('checkbox', { name: 'Colin Marsh' }).click();
  await loseAnswer(page, '/board/live/update-subscribers');
  await shown(page, 'Save').click();
  await expect(page.getByText('There was no answer.')).toBeVisible();
  // Holds the reload until "Back" has been taken. The recipients of "Reply All" then have to
  // follow the board's answer, not what the page knew before the lost one.
  const reload = await hold(page, '/board/live/thread');
  await shown(page, 'Back').click();
  await reload.answer();
  await shown(page, 'Reply All').click();
  // Waits for the recipients to be listed. Without it the count of zero below would also hold for
  // a list that is still empty.
  await expect(text(page, 'Ingrid Vasquez').last()).toBeVisible();
  // He has been taken out: an answer must not bring him back.
  await expect(text(page, 'Colin Marsh')).toHaveCount(0);
  await page.getByPlaceholder('Write a message here').fill('Report is written');
  await loseAnswer(page, '/board/live/comment');
  await shown(page, 'Send').click();
  await shown(page, 'Close').click();
  await shown(page, 'Back').click();
  // Two matches would make this throw, so it also shows that the reply is there once, though its
  // answer was lost.
  await expect(text(page, 'Report is written')).toBeVisible();
});
