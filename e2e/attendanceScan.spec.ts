/** People come in by their badge: the browser's camera shows a picture of one. */
import type { Page } from '@playwright/test';
import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import qrCode from 'qrcode-generator';
import { chromium } from './chromium';
import { expect, test } from './fixtures';
import { button } from './steps';

/**
 * Both are even, as the colour planes of the film have half the width and half the height.
 */
const [WIDTH, HEIGHT] = [640, 480];

/** One picture of a badge with this text, as a film that the browser plays for ever. */
function filmOf(text: string): string {
  // Type 0 lets the library take the smallest code that holds the text. For '12' that is 21
  // modules a side.
  const code = qrCode(0, 'M');
  code.addData(text);
  code.make();
  const size = code.getModuleCount();
  // Whole pixels for each module, or the edges would blur. With 21 modules: 336 / 21 = 16 pixels,
  // so the code is 336 wide and starts at left 152, top 72. The light margin around it is what a
  // reader needs to find the code.
  const module = Math.floor((HEIGHT * 0.7) / size);
  const [left, top] = [WIDTH, HEIGHT].map((length) => Math.floor((length - module * size) / 2));
  // One byte of brightness for each pixel, row after row. 235 is white and 16 is black in video
  // range.
  const light = Buffer.alloc(WIDTH * HEIGHT, 235);
  for (let y = 0; y < module * size; y++) {
    for (let x = 0; x < module * size; x++) {
      // Dividing by the module size leads from the pixel back to its module. The first pixel of
      // the code lies at 72 * 640 + 152 = 46232.
      if (code.isDark(Math.floor(y / module), Math.floor(x / module))) light[(top + y) * WIDTH + left + x] = 16;
    }
  }
  // Two planes of 320 by 240 bytes, where 128 means no colour.
  const colourless = Buffer.alloc((WIDTH * HEIGHT) / 2, 128);
  const frame = Buffer.concat([Buffer.from('FRAME\n'), light, colourless]);
  // A directory of its own for each call, so that test workers running side by side don't
  // overwrite each other's film.
  const path = join(mkdtempSync(join(tmpdir(), 'badge-')), 'badge.y4m');
  writeFileSync(
    path,
    Buffer.concat([Buffer.from(`YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 Ip A1:1 C420\n`), frame, frame]),
  );
  return path;
}

// The film is written while this module loads, before the browser starts with its path. The flags
// replace the camera by the film and grant access without a prompt. Launch options belong to a
// whole worker, so they must stand at the top level and not inside a group of tests. The badge
// says 12, which is sent as the id of Grace Lee.
test.use({
  launchOptions: {
    executablePath: chromium(),
    args: [
      '--use-fake-device-for-media-stream',
      '--use-fake-ui-for-media-stream',
      `--use-file-for-fake-video-capture=${filmOf('12')}`,
    ],
  },
});

const CHECK_IN = '/attendance/api/attendance/scan-n-checkin/';
const CHECK_OUT = '/attendance/api/attendance/checkout-multiple';
const record = {
  date1: '03/07/2025',
  selectedLocation: { id: 7, label: 'Maple House', data: { currentId: 7, allowQrCodeAttendance: true } },
  selectedFundingStream: { fS_Id: 71, title: 'Community Waiver', fs_IndicateNumberOfPeople: false },
};

async function openAttendance(page: Page) {
  await page.evaluate((text) => sessionStorage.setItem('attendanceFilters:key', text), JSON.stringify(record));
  await button(page, /^Attendance/)
    .first()
    .click();
}

test.beforeEach(async ({ page, services }) => {
  await services.clock('2025-03-07T09:05:00-05:00');
  // Location is not granted here, so the app may ask at any moment. The handler answers No
  // whenever the question is in the way, which is why the bodies carry an empty title and zeros
  // for the position.
  await page.addLocatorHandler(page.getByText('Allow location access'), () => button(page, 'No').click());
});

test('a badge checks somebody in, and what was noted outlives a failure', async ({ page, services, signedIn }) => {
  /** The scanner rests for a while after each read. */
  const close = async () => {
    await button(page, 'Close').click();
    // Only the page's clock jumps; the test itself doesn't wait four seconds.
    await page.clock.fastForward(4000);
  };
  await signedIn();
  // Both failures are set up before the camera opens, because the badge is read without any
  // further click. The first meets the lookup of the person, the second the first Save.
  await services.next({ path: '/attendance/api/attendance/GetResidentDetail', status: 500 });
  await services.next({ path: CHECK_IN, status: 500 });
  await openAttendance(page);
  await button(page, 'Check In').click();
  await button(page, 'Scan').click();
  // Nobody should take the phone's buzz for a check-in.
  await expect(page.getByText('Something went wrong, try again.')).toBeVisible();
  await close();

  const note = page.getByPlaceholder('Write a Note');
  await expect(page.getByRole('dialog', { name: 'Grace Lee' })).toBeVisible();
  await note.fill('late bus');
  await button(page, 'Save').click();
  await expect(page.getByText('Something went wrong, try again.')).toBeVisible();
  await close();

  await expect(note).toHaveValue('late bus');
  // Forgets the Save that failed, so that exactly one check-in has to remain.
  await services.forget();
  await button(page, 'Save').click();
  const done = page.getByText('Checked-In sucessfully');
  await expect(done).toBeVisible();
  await expect(page.getByRole('img', { name: 'Grace Lee' })).toBeVisible();
  expect(await services.bodies(CHECK_IN)).toEqual([
    {
      date: '03/07/2025',
      startTime: '09:05 AM',
      programId: 7,
      geoLocation: { title: '', longitude: 0, latitude: 0 },
      residentIds: [12],
      fsId: 71,
      numberOfPeople: '',
      notes: 'late bus',
    },
  ]);
  // The badge is still in view.
  await page.clock.fastForward(10_000);
  // Real time, unlike the jump before it: the film plays on at ten pictures a second, so the
  // scanner gets the chance to read the badge again. It must not send a second check-in.
  await page.waitForTimeout(500);
  await expect(done).toBeVisible();
  expect(await services.requests(CHECK_IN)).toHaveLength(1);
});

test('a badge checks out whoever is in, with the note of the morning', async ({ page, services, signedIn }) => {
  const headers = { 'Content-Type': 'application/json', Authorization: 'Bearer T-staff' };
  const geoLocation = { title: '', longitude: 0, latitude: 0 };
  const body = { date: '03/07/2025', startTime: '08:00 AM', programId: 7, geoLocation, residentIds: [12], fsId: 71 };
  await fetch(services.address + CHECK_IN, {
    method: 'POST',
    headers,
    body: JSON.stringify({ ...body, notes: 'late bus' }),
  });
  await signedIn();
  await openAttendance(page);
  await button(page, 'Check out').click();
  await button(page, 'Scan QR').click();
  // A refusal inside a successful answer: the status is fine, but valid is false. The app has to
  // look at each person and not only at the status.
  await services.next({ path: CHECK_OUT, body: [{ id: 12, name: 'Grace Lee', valid: false }] });
  await button(page, 'Scan').click();
  await expect(page.getByPlaceholder('Write a Note')).toHaveValue('late bus');
  await button(page, 'Save').click();
  await expect(page.getByText('Cannot Check Out! Try Again')).toBeVisible();
  await button(page, 'Done').click();
  // The note's form is still there after the refusal, so Save can be pressed again without a new
  // scan.
  await page.clock.fastForward(4000);
  await button(page, 'Save').click();
  await expect(page.getByText('Checked Out sucessfully')).toBeVisible();
  await button(page, 'Done').click();
  // The badge is still in view.
  await page.clock.fastForward(4000);
  await expect(page.getByText('Already checked out')).toBeVisible();
  await button(page, 'Close').click();
  await button(page, 'Summary').click();
  // The service's clock was never moved. The check-in was at 08:00 AM, so 09:05 can only be the
  // time of the checkout.
  await expect(page.getByText('Checkout on 09:05 AM')).toBeVisible();
});
