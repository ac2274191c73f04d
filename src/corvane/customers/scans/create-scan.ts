/*
 * Sends captured rooms, captured objects and further 3D models to the server as multipart forms.
 * Both create functions start from the same text fields, append their files, and then post through
 * `createOnce`, which gets a way to list a company's scans as well as a way to make a new one.
 * Further models go out one request at a time under the id from the first response, so the scan
 * has to exist before them.
 */
import { recordIn } from '@/core/api/answers';
import { api, UPLOAD } from '@/core/api/client';
import { path } from '@/core/api/path';
import { appendFile } from '@/core/device/file-part';
import type { FilePart } from '@/core/device/files';
import { inThisSpace } from '@/core/spaces/active-workstation';
import { createOnce } from '@/corvane/kit/data/create-once';

import type { ObjectCaptureResult, RoomCaptureResult, Scan, ScanModel } from './scan';
import { fetchCompanyScans } from './scans-api';

type Options = { name?: string; notes?: string };
type Device = { deviceModel?: string | null };

/**
 * A format other than 'glb' goes out under the USDZ name and MIME type, so a new format needs its
 * own branch here.
 */
const modelPart = ({ uri, format }: Pick<ScanModel, 'uri' | 'format'>): FilePart =>
  format === 'glb'
    ? { uri, name: 'model.glb', type: 'model/gltf-binary' }
    : { uri, name: 'scan.usdz', type: 'model/vnd.usdz+zip' };

const previewPart = (uri: string): FilePart => ({ uri, name: 'preview.png', type: 'image/png' });

/** Uploads a captured room: first the scan with its main 3D model, then any other 3D models. */
export async function createCompanyScan(
  companyId: number,
  capture: RoomCaptureResult,
  options: Options = {},
): Promise<Scan> {
  const { models, modelUri, previewUri, rawJson } = capture;
  const form = scanForm(companyId, capture, options);
  // Both wrappers are made before the first `await`, so `inThisSpace` is called when the upload
  // starts and not after the files have been appended.
  const post = inThisSpace(postScan);
  const attach = inThisSpace(attachScanModel);
  if (rawJson) form.append('raw_json', rawJson);
  // The 'roomplan' model wins wherever it stands in the list. From [photogrammetry, roomplan] the
  // second goes out with the scan and the first is attached afterwards.
  const primary = models?.find(({ kind }) => kind === 'roomplan') ?? models?.[0];
  // Without a model list, `modelUri` is used and taken to be USDZ. With neither, the scan is still
  // posted, just without a model.
  const model = primary ?? (modelUri ? { uri: modelUri, format: 'usdz' } : null);
  if (model) await appendFile(form, 'model', modelPart(model));
  await appendFile(form, 'preview', previewPart(previewUri));
  const scan = await post(companyId, form, capture, options);

  for (const other of models ?? []) {
    // Comparing by reference works because `primary` was picked out of this same array.
    if (other === primary) continue;
    // Ignore a failed upload: the scan is stored, and usable without the extra 3D model.
    await attach(scan.id, other).catch(() => undefined);
  }
  return scan;
}

export async function createCompanyObjectScan(
  companyId: number,
  capture: ObjectCaptureResult,
  options: Options = {},
): Promise<Scan> {
  const form = scanForm(companyId, capture, options);
  const post = inThisSpace(postScan);
  await appendFile(form, 'model', modelPart(capture));
  // Unlike a room's preview, an object's may be missing, and the field is then left out.
  if (capture.previewUri) await appendFile(form, 'preview', previewPart(capture.previewUri));
  return post(companyId, form, capture, options);
}

function scanForm(companyId: number, { deviceModel }: Device, { name, notes }: Options): FormData {
  const form = new FormData();
  form.append('scannable_type', 'company');
  form.append('scannable_id', String(companyId));
  // The time at which the form is built, by the phone's clock. It isn't read from the capture.
  form.append('captured_at', new Date().toISOString());
  if (deviceModel) form.append('device_model', deviceModel);
  if (name) form.append('name', name);
  if (notes) form.append('notes', notes);
  return form;
}

const postScan = (
  companyId: number,
  form: FormData,
  { deviceModel: device_model }: Device,
  { name }: Options,
): Promise<Scan> =>
  createOnce({
    kind: `scan of company ${companyId}`,
    sent: { device_model, name },
    make: async () => recordIn<Scan>((await api.post('admin/scanner/scans', form, UPLOAD)).data),
    // After a lost response, tell new scans from old ones by `captured_at`, the phone's own time.
    list: async () =>
      (await fetchCompanyScans(companyId)).map((scan) => ({
        ...scan,
        created_at: scan.captured_at,
      })),
    inWords: (scan) => [scan.name, scan.captured_at],
  });

export async function attachScanModel(scanId: number, model: ScanModel): Promise<void> {
  const form = new FormData();
  // The closure is made before the file is appended but runs after it, so it posts the same `form`
  // object once that is filled.
  const post = inThisSpace(() =>
    api.post(path`admin/scanner/scans/${scanId}/models`, form, UPLOAD),
  );
  form.append('kind', model.kind);
  await appendFile(form, 'model', modelPart(model));
  await post();
}

/** Adds a 3D model built from photos to an existing scan. */
export const uploadObjectCapture = (
  scanId: number,
  model: Pick<ObjectCaptureResult, 'uri' | 'format'>,
): Promise<void> => attachScanModel(scanId, { ...model, kind: 'photogrammetry' });
