/*
 * Checks how scans are listed, read and created against prepared API answers. `appendFile` is
 * mocked, so no file is read and its recorded calls show which parts would have been sent. The
 * tests set the answers first, then call a function and compare its result, its requests or those
 * recorded parts.
 */
import { api } from '@/core/api/client';
import { answerWith } from '@/core/api/testing';
import { appendFile } from '@/core/device/file-part';

import { createCompanyObjectScan, createCompanyScan } from './create-scan';
import { fetchCompanyScans, fetchScanDetail } from './scans-api';

jest.mock('@/core/device/file-part');
// Forgets the calls recorded so far, so that `sentFiles` reports the current test's files alone.
beforeEach(() => jest.clearAllMocks());

// The list may come under `data` or bare; a `data` that is no list counts as empty.
test.each([
  [{ data: [{ id: 1 }] }, 1],
  [[{ id: 1 }], 1],
  [{ data: {} }, 0],
])('%j lists %i scans', async (answer, count) => {
  answerWith(() => answer);
  expect(await fetchCompanyScans(7)).toHaveLength(count);
});

test('the plan beside a scan counts before its own', async () => {
  // Only the newer plan has `doors`, which lets the comparison tell the two apart. The files stand
  // only inside the scan, so they must be taken from there.
  const [own, newer] = [{ walls: [] }, { walls: [], doors: [] }];
  const files = [{ id: 3 }];
  answerWith(() => ({
    data: { id: 1, floor_plan: own, designer_files: files },
    floor_plan: newer,
  }));
  expect(await fetchScanDetail(1)).toEqual({ id: 1, floor_plan: newer, designer_files: files });
});

/**
 * Reduces each recorded call to its form field and file name, in the order of the calls.
 */
const sentFiles = () =>
  jest.mocked(appendFile).mock.calls.map(([, field, { name }]) => [field, name]);

test('a room is sent with its room model, and the other models after it', async () => {
  const sent: string[] = [];
  answerWith(({ url, data }) => {
    // The request for the scan itself has no `kind`, so it is noted by its company, 7; the
    // requests for further models are noted by their kind.
    sent.push(`${url} ${data.get('kind') ?? data.get('scannable_id')}`);
    // Both further models fail with status 500, and the created scan must be returned all the
    // same.
    return url?.endsWith('models') ? 500 : { data: { id: 5 } };
  });
  const models = [
    { kind: 'mesh', uri: 'a', format: 'glb' },
    { kind: 'roomplan', uri: 'b', format: 'usdz' },
    { kind: 'photogrammetry', uri: 'c' },
  ];
  expect(await createCompanyScan(7, { models, previewUri: 'p' })).toEqual({ id: 5 });
  expect(sent).toEqual([
    'admin/scanner/scans 7',
    'admin/scanner/scans/5/models mesh',
    'admin/scanner/scans/5/models photogrammetry',
  ]);
  // The room model leads although it is second in the list. The photogrammetry model names no
  // format and is therefore sent as USDZ.
  expect(sentFiles()).toEqual([
    ['model', 'scan.usdz'],
    ['preview', 'preview.png'],
    ['model', 'model.glb'],
    ['model', 'scan.usdz'],
  ]);
});

test('a scan that arrived without an answer is found', async () => {
  const scan = { device_model: 'Pad', captured_at: '2025-01-05T10:00:00Z' };
  // Both scans name the same device. Expected is 9, captured just now, and not 8 with its old
  // capture time.
  const scans = [
    { ...scan, id: 8 },
    { ...scan, id: 9, captured_at: new Date().toISOString() },
  ];
  answerWith(({ method }) => (method === 'post' ? 504 : { data: scans }));
  const made = await createCompanyObjectScan(7, { uri: 'o', deviceModel: 'Pad' });
  expect(made).toMatchObject({ id: 9 });
});

test('what a capture lacks is left out', async () => {
  const post = jest.spyOn(api, 'post').mockResolvedValue({ data: { id: 6 } });
  await createCompanyScan(7, { models: [], modelUri: 'm', previewUri: 'p' }, { name: '' });
  await createCompanyObjectScan(7, { uri: 'o', format: 'glb', deviceModel: 'Pad' });
  // The mocked `appendFile` adds nothing to the form, so the keys are those of the plain fields
  // without `model` or `preview`.
  const [room, object] = post.mock.calls.map(([, form]) => [...(form as any).keys()]);
  // The empty name and the absent device model leave no field behind.
  expect(room).toEqual(['scannable_type', 'scannable_id', 'captured_at']);
  expect(object).toEqual([...room!, 'device_model']);
  expect(sentFiles()).toEqual([
    ['model', 'scan.usdz'],
    ['preview', 'preview.png'],
    ['model', 'model.glb'],
  ]);
});
