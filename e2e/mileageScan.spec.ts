/** A driver scans the code on the dashboard of a van: it holds the van's id. */
import { expect, test } from './fixtures';
import { cameraShowing } from './qrCamera';
import { button } from './steps';

test.use(cameraShowing('42-ABC'));

test('the code in a van opens its trips, and the next visit begins there', async ({ page, signedIn }) => {
  await signedIn();
  await button(page, /^Transportation Log/)
    .first()
    .click();
  await button(page, 'Agency Vehicle').click();
  await button(page, 'Scan QR code').click();
  await expect(page.getByText('48213 Miles').first()).toBeVisible();
  await page.goBack();
  await button(page, 'Agency Vehicle').click();
  await expect(button(page, 'Select Vehicle, VAN-12')).toBeVisible();
});
