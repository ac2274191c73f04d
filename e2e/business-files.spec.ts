/*
 * Tests the business area's file screens, above all what happens when requests overlap or fail.
 * `server.hold` keeps an answer back while the test goes on using the app, and the function it
 * returns lets the answer through. The first test also changes `server.world` directly, in place
 * of a colleague. The last one watches the network instead, to show that a 3D model needs no other
 * host.
 */
import { readFileSync } from 'node:fs';

import { button, choosePhoto, dialog } from './app';
import { expect, test } from './test';

test('pictures go into a folder, and one comes back from the trash', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness('dana@example.com', '/business/files');
  const button = (name: string) => page.getByRole('button', { name, exact: true });

  await button('New folder').click();
  await page.getByPlaceholder('Folder name').fill(' Opening #1 ');
  await button('Create').click();
  await button('Opening #1').click();
  await expect(page.getByText('No files yet')).toBeVisible();

  const buffer = readFileSync('assets/images/velmora-logo.png');
  for (const number of [6, 7, 8]) {
    await button('Upload').click();
    const chooser = page.waitForEvent('filechooser');
    await button('Photo Library').click();
    const name = `table-${number}.png`;
    await (await chooser).setFiles({ name, mimeType: 'image/png', buffer });
    await expect(button(name)).toBeVisible();
  }

  await page.getByRole('textbox', { name: 'Search files' }).fill('table-7');
  await expect(button('table-8.png')).toBeHidden();
  await button('table-7.png').click();
  const picture = page.getByRole('img', { name: 'table-7.png' });
  // `complete` is also true for an image that failed to load, so the width is checked as well.
  await expect(picture).toHaveJSProperty('complete', true);
  expect(await picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(
    0,
  );
  await button('Go back').last().click();

  // On a slow connection, the file stays visible and the user deletes it a second time. The app
  // must not send that: the server would delete the file from the trash for good.
  await button('Toggle view').click();
  // Matches the address of a single file, such as `/files-manager/12`, but not
  // `/files-manager/12/move`. Both deletions are pressed while the first is unanswered.
  const release = server.hold(/\/files-manager\/\d+$/);
  for (let time = 1; time <= 2; time++) {
    await button('More about table-7.png').click();
    await button('Delete').click();
  }
  release();
  await expect(button('More about table-7.png')).toBeHidden();

  // The same would happen if a colleague had just moved the file to the trash.
  const eighth = server.world.files.files.find(({ name_file }) => name_file === 'table-8.png')!;
  await page.getByRole('textbox', { name: 'Search files' }).fill('');
  await button('More about table-8.png').click();
  // Changed after the menu was opened, so the page still takes the file to be outside the trash.
  eighth.trashed = true;
  await button('Delete').click();
  await expect(button('More about table-8.png')).toBeHidden();
  // `toContain` compares by identity, so this very record must still be in the server's list.
  expect(server.world.files.files).toContain(eighth);
  // Put back for the count at the end: the folder has 3 items because table-6 never left, table-7
  // is restored and table-8 isn't in the trash.
  eighth.trashed = false;

  await page.getByRole('tab', { name: 'Trash' }).click();
  await button('table-7.png').click();
  await button('Restore').click();
  await expect(button('table-7.png')).toBeHidden();
  await page.getByRole('tab', { name: 'All Files' }).click();
  await expect(button('Opening #1')).toContainText('3 items');
});

test('a file that is moved twice at once ends in the folder that was chosen last', async ({
  openBusiness,
  server,
}) => {
  const [wrong, right] = server.world.files.folders.filter(({ parent_id }) => !parent_id);
  const page = await openBusiness('dana@example.com', '/business/files');
  await button(page, 'Toggle view').click();
  // Holds both moves, so the file stays in the list and can be moved again before the first
  // answer.
  const release = server.hold(/\/files-manager\/\d+\/move$/);
  for (const { name } of [wrong!, right!]) {
    await button(page, 'More about Storefront.svg').click();
    await button(page, 'Move to folder').click();
    await page.getByRole('dialog').getByRole('button', { name }).click();
  }
  release();
  await expect(button(page, 'Storefront.svg')).toBeHidden();
  const file = server.world.files.files.find(({ name_file }) => name_file === 'Storefront.svg');
  expect(file).toMatchObject({ folder_id: right!.id });
});

test('an upload is seen on its way by who comes back, and heard of by who doesn’t', async ({
  openAs,
  server,
}) => {
  const page = await openAs('dana@example.com', '/negocio/4');
  const open = () => page.getByRole('link', { name: 'Files' }).click();
  await open();
  await expect(button(page, 'Storefront.svg')).toBeVisible();
  server.fail('POST', '/admin/files-manager', 422);
  // The 422 is held too, so the upload is still under way when the user leaves and returns, and
  // fails only once they have left again.
  const answer = server.hold('/admin/files-manager');
  await button(page, 'Upload').click();
  await choosePhoto(page, () => button(page, 'Photo Library').click());
  await button(page, 'Go back').click();
  await open();
  await expect(page.getByText('Uploading…')).toBeVisible();
  await button(page, 'Go back').click();
  answer();
  await expect(dialog(page, 'Upload failed')).toContainText('velmora-logo.png');
  // No file is chosen again: the app must still have the photo after its screen was closed.
  await button(page, 'Try again').click();
  await open();
  await expect(button(page, 'velmora-logo.png')).toBeVisible();
});

test('a compressed model opens by what ships with the app', async ({ openBusiness }) => {
  const page = await openBusiness('dana@example.com', '/business/files');
  const hosts = new Set<string>();
  // Registered before the model is opened, so that its requests are seen from the first one on.
  page.on('request', (request) => hosts.add(new URL(request.url()).hostname));
  await page.getByRole('button', { name: 'Scanned bench.glb', exact: true }).click();
  const model = page.frameLocator('iframe[title="Scanned bench.glb"]').locator('model-viewer');
  await expect(model).toHaveJSProperty('loaded', true, { timeout: 30_000 });
  // Addresses such as `data:` and `blob:` have no host name and are dropped here.
  expect([...hosts].filter(Boolean)).toEqual(['localhost']);
});
