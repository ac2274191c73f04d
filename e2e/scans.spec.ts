/*
 * Walks through a company's floor-plan tab and its AI profile: viewing scans, adding a file,
 * opening a 3D model, deleting, and being refused. Failures are queued on `server` before the
 * click or visit that meets them, and scan data is changed before the page opens, so that the
 * first load already has it. The model is shown in an iframe, which is why its contents are
 * reached through a frame locator while the button that closes it belongs to the page.
 */
import { arriveAt } from './app';
import { expect, test } from './test';

const PLAN = '/business/companies/1?tab=floor-plan';

test('a scan shows its plan and its model, and takes a file once', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness('dana@example.com', PLAN);
  const button = (name: string) => page.getByRole('button', { name });
  const dialog = (name: string) => page.getByRole('alertdialog', { name });
  // The test browser can't scan a room, so the button has to end in an explanation.
  await button('Capture room with LiDAR').click();
  await dialog('LiDAR scanning unavailable').getByText('OK').click();

  await button('Photos & files').first().click();
  await expect(page.getByText('23.6′')).toBeVisible();
  await button('Hide measurements').click();
  await expect(page.getByText('23.6′')).toBeHidden();

  server.fail('POST', /scans\/1\/files$/, 0, { stored: true });
  // Waiting starts before the click. The event could otherwise fire before anyone listens, and the
  // test would hang until its timeout.
  const chooser = page.waitForEvent('filechooser');
  await button('Add file').click();
  // The type is left empty, so only the name tells what the file is. Its content, "lines", is five
  // bytes long, hence the "5 B" below.
  const file = { name: 'booths.dwg', mimeType: '', buffer: Buffer.from('lines') };
  await (await chooser).setFiles(file);
  await dialog('Is it saved already?').getByText('Yes, this is it').click();
  await expect(button('booths.dwg 5 B')).toBeVisible();
  // The file was stored by the upload that seemed to fail. Sending it again would list
  // "booths.dwg" twice.
  expect(server.world.scans.files.map(({ name }) => name)).toEqual([
    'Seating plan.pdf',
    'booths.dwg',
  ]);

  await button('Preview 3D model').first().click();
  const model = page.frameLocator('iframe[title="3D model"]').locator('model-viewer');
  // `loaded` turns true only when the model itself has been read, which can take far longer than
  // the usual wait for an element.
  await expect(model).toHaveJSProperty('loaded', true, { timeout: 30_000 });
  await button('Close 3D viewer').click();
  await expect(model).toBeHidden();
});

test('a model of another kind is left to other apps', async ({ openBusiness, server }) => {
  const [room, bench] = server.world.scans.scans.filter(({ company }) => company === 1);
  room!.model = new Uint8Array([80, 75, 3, 4]);
  // Without a model the bench offers no preview. That leaves one such button on the page, so the
  // click below needs no `first()`.
  bench!.model = undefined;
  const page = await openBusiness('dana@example.com', PLAN);
  await page.getByRole('button', { name: 'Preview 3D model' }).click();
  const launcher = page.frameLocator('iframe[title="3D model"]');
  await expect(launcher.getByText('This model can’t be shown here.')).toBeVisible();
  const opened = page.waitForEvent('popup');
  await launcher.getByText('View in AR / 3D').click();
  await (await opened).close();
});

test('a scan stays until it is deleted, and a role without scans is told so', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness('dana@example.com', PLAN);
  const dialog = (name: string) => page.getByRole('alertdialog', { name });
  const remove = async () => {
    await page.getByRole('button', { name: 'Delete scan' }).last().click();
    // The match is exact because the dialog's title, "Delete scan", contains the word too.
    await dialog('Delete scan').getByText('Delete', { exact: true }).click();
  };
  // The first confirmed deletion has to use up both failures, since the second one is expected to
  // succeed.
  server.fail('DELETE', /\/scanner\/scans/, 500, { times: 2 });
  await remove();
  await dialog('Delete failed').getByText('OK').click();
  await expect(page.getByText('Scan #12')).toBeVisible();
  await remove();
  await expect(page.getByText('Scan #12')).toBeHidden();

  // Set only now, as the page opened above needed its list. A refusal by role isn't cured by
  // trying again, so neither Retry nor Capture may be offered.
  server.fail('GET', '/admin/scanner/scans', 403);
  await arriveAt(page, '/business/companies/2?tab=floor-plan');
  await expect(page.getByText('3D scanning not enabled for your role')).toBeVisible();
  await expect(page.getByRole('button', { name: /Capture|Retry/ })).toBeHidden();
});

test('a company gets its profile, and a second try when that fails', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness('dana@example.com', '/business/companies/2?tab=ai-profile');
  server.fail('POST', /ai-profile/, 500);
  await page.getByRole('button', { name: 'Generate AI profile' }).click();
  await page.getByRole('alertdialog', { name: 'Generation failed' }).getByText('OK').click();
  await page.getByRole('button', { name: 'Generate AI profile' }).click();
  // Names match by part and regardless of case, so "Generate AI profile" would also find this
  // button. Only the longer name shows that a profile has arrived.
  await expect(page.getByRole('button', { name: 'Regenerate AI profile' })).toBeVisible();
  await expect(page.getByText('Talking points')).toBeVisible();
  await page.getByRole('tab', { name: 'Reviews' }).click();
  await expect(page.getByText('No reviews loaded')).toBeVisible();
});
