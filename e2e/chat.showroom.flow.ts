import type { Page } from 'playwright-core';
import { atRest, eventually, expectText, flow, phoneRecords, shown } from '@/e2e/harness';
import { moveFingers } from '@/e2e/harness/fingers';

const control = (name: string) => `FEATURES/CHAT/${name}`;

/** The smallest PNG there is. */
const pixel = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
);

const attach = async (page: Page, from: string, file: { name: string; mimeType: string; buffer: Buffer }) => {
  await page.getByTestId(control('BTN_ATTACH')).click();
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    page.getByTestId(control(`BTN_ATTACH/${from}`)).click(),
  ]);
  await chooser.setFiles(file);
};

flow('a chat sends a text, a picture and a document, and copies a message', async ({ openShowroom }) => {
  const page = await openShowroom('chat');
  await page.getByTestId(control('TEXT_INPUT')).fill('Bearing is changed');
  await page.keyboard.press('Enter');
  await expectText(page, 'You said: Bearing is changed');

  await attach(page, 'Gallery', { name: 'pump.png', mimeType: 'image/png', buffer: pixel });
  await expectText(page, 'Image from Gallery');
  await page.getByTestId(control('BTN_SEND')).click();
  await expectText(page, /^You said: \d+\.jpg$/);
  await attach(page, 'PDF Document', {
    name: 'manual.pdf',
    mimeType: 'application/pdf',
    buffer: Buffer.from('%PDF-1.1'),
  });
  await expectText(page, 'Browsed Document');
  await page.getByTestId(control('BTN_SEND')).click();
  await expectText(page, 'You said: manual.pdf');

  const message = shown(page, 'You said: Bearing is changed');
  await message.scrollIntoViewIfNeeded();
  const answer = (await (await atRest(message)).boundingBox())!;
  await page.mouse.move(answer.x + 5, answer.y + 5);
  await page.mouse.down();
  await page.getByTestId(control('BTN_COPY')).waitFor();
  await page.mouse.up();
  await (await atRest(page.getByTestId(control('BTN_COPY')))).click();
  const copied = await eventually('the text on the clipboard', async () => (await phoneRecords(page, 'clipboard'))[0]);
  if (copied.args[0] !== 'You said: Bearing is changed') throw new Error(`Copied: ${String(copied.args[0])}`);
});

flow('a gallery shows, cuts and saves its pictures', async ({ openShowroom }) => {
  const page = await openShowroom('gallery');
  await expectText(page, 'Fan 2');
  await page.getByTestId('FEATURES/GALLERY/THUMBNAIL').nth(2).click();
  await expectText(page, 'Fan 1');
  await page.getByTestId('FEATURES/GALLERY/BTN_EDIT').click();
  await page.getByTestId('CROPPER/DONE').click();
  await page.getByTestId('FEATURES/GALLERY/BTN_DOWNLOAD').click();
  const saved = await eventually('the saved picture', async () => (await phoneRecords(page, 'photoLibrary'))[0]);
  if (saved.args[0] !== '/documents/fan.jpeg') throw new Error(`Saved: ${String(saved.args[0])}`);
  await page.getByTestId('MODAL/BACKDROP').waitFor({ state: 'detached' });
  await moveFingers(page, [
    { x: 350, y: 450 },
    { x: 60, y: 450 },
  ]);
  await expectText(page, 'Fan 2');
});

flow(
  'a zoomed picture stays in its place, and lets go of the pages once another is chosen',
  async ({ openShowroom }) => {
    const page = await openShowroom('gallery');
    await expectText(page, 'Fan 2');
    const middle = { x: 200, y: 450 };
    const stroke = (from: number, to: number) =>
      moveFingers(page, [
        { x: from, y: 450 },
        { x: to, y: 450 },
      ]);
    const zooms = () =>
      page.locator('[style*="scale(2.5)"]').evaluateAll(found => found.map(view => view.getBoundingClientRect().left));
    const isZoomed = async () => (await zooms()).length === 1;
    // On a busy machine two taps may come too slowly for a double one.
    await eventually('a zoomed picture', async () => {
      if (await isZoomed()) return true;
      await page.touchscreen.tap(middle.x, middle.y);
      await page.touchscreen.tap(middle.x, middle.y);
      await page.waitForTimeout(1000);
      return isZoomed();
    });
    // Quick ones are no double tap, and many don't push it out of sight.
    for (let count = 0; count < 4; count += 1) await stroke(200, 350);
    const [left = Number.NaN] = await zooms();
    if (!(Math.abs(left) < 1)) throw new Error(`The left edge lies at ${left}`);
    await page.getByTestId('FEATURES/GALLERY/THUMBNAIL').nth(2).click();
    await expectText(page, 'Fan 1');
    await eventually('no zoom', async () => (await zooms()).length === 0);
    await stroke(350, 60);
    await expectText(page, 'Fan 2');
  },
);

flow('a document is read and saved', async ({ openShowroom }) => {
  const page = await openShowroom('document');
  await expectText(page, 'Report.pdf');
  // A browser without windows saves under names of its own: the link tells the one that was asked for.
  const name = page.evaluate<string>(`new Promise(resolve => {
    HTMLAnchorElement.prototype.click = function () {
      resolve(this.download);
      this.dispatchEvent(new MouseEvent('click'));
    };
  })`);
  const [, saved] = await Promise.all([
    page.waitForEvent('download'),
    name,
    page.getByTestId('FEATURES/PDF_VIEWER/BTN_DOWNLOAD').click(),
  ]);
  if (saved !== 'Report.pdf') throw new Error(`Saved: ${saved}`);
  await expectText(page, 'Download successful');
});
