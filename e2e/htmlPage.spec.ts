/*
 * Checks in a bare frame, without the app or its services, that a page built from foreign HTML
 * shows its text and reports its height while the scripts in that HTML stay silent.
 */
import { expect, test } from '@playwright/test';
import { htmlPage } from '../src/core/ui/html/htmlPage';

const hostile =
  '<b>Hi</b><script>parent.postMessage("X","*")</script><img src=x onerror=parent.postMessage("X","*")>' +
  '<a href=\'javascript:parent.postMessage("X","*")\'>l</a><div style="height:640px"></div>';

test('a page from others shows its text, reports its height and runs nothing of its own', async ({ page }) => {
  /** What the frame says until it has reported its height. */
  const show = async (html: string) => {
    await page.setContent('<iframe sandbox="allow-scripts" style="width:390px;height:10px"></iframe>');
    return page.evaluate(
      (srcdoc) =>
        new Promise<string[]>((done) => {
          const heard: string[] = [];
          window.addEventListener('message', ({ data }) => {
            heard.push(String(data));
            // An “X” is not a number and is only collected. The first nonzero number ends the
            // wait, so whatever was posted earlier stands beside the height in the list.
            if (Number(data)) done(heard);
          });
          document.querySelector('iframe')!.srcdoc = srcdoc;
        }),
      html,
    );
  };

  const [height, ...more] = await show(htmlPage({ source: { html: hostile } }));
  expect(Number(height)).toBeGreaterThan(640);
  expect(more).toEqual([]);
  await expect(page.frameLocator('iframe').locator('b')).toHaveText('Hi');

  // Had something got past the cleaning, the page's policy would still stop it.
  const past = htmlPage({}).replace('<script>', `${hostile}<script>`);
  expect(await show(past)).not.toContain('X');
});
