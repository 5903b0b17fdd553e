import type { Page } from '@playwright/test';
import type { Controls } from '../services/controls';
import { expect, test } from './fixtures';
import { tokenFor } from './signedIn';
import { button } from './steps';

const shown = (page: Page, name: string | RegExp) => button(page, name).filter({ visible: true }).last();
/** The newest text of a conversation, which stands in a page of its own. */
const text = (page: Page, words: string) =>
  page.locator('iframe[title="Message"]').last().contentFrame().getByText(words);
/** Somebody else takes the phone. */
async function become(page: Page, services: Controls, user: string) {
  const token = await tokenFor(services, user);
  await page.evaluate((session) => sessionStorage.setItem('usertoken', session), token);
  await page.goto('/');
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
  await expect(page.getByRole('checkbox', { name: 'Hanna Lindqvist' })).toBeChecked();
  await shown(page, 'Done').click();
  await page.getByPlaceholder('Subject').fill('Walter');
  await page.getByPlaceholder('Write a message here').fill('BP < 90\nCall me');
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
  await button(page, /Unread.*Subject: Walter BP.*1 Reply/).click();
  await expect(text(page, 'On my way')).toBeVisible();
});
