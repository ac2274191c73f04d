/*
 * Keeps the room scans of companies together with the files that designers attach to them. Scans
 * and files are two flat lists, tied by the scan id on each file. Records are stored with picture
 * names and model contents, and scanRecord and fileRecord turn them into addresses when they are
 * sent. The app first gets a scan through the session routes, then fetches the model or file from
 * the open routes at the address it was given.
 */
import type { DesignerFile, Scan, ScanFloorPlan } from '@/corvane/customers/scans/scan';

import { addressIn, found, nextId, refuse, remove, rowById } from '../answers';
import type { Books } from '../books';
import { roomFacts, roomModel, roomPlan } from '../books/scanned-room';
import { ago, DAY, HOUR } from '../clock';
import { bytesOf, contentSent, sendFile, type FileContent } from '../file-content';
import { listAnswer, sentFields } from '../firm-records';
import type { Api, Ctx, World } from '../types';
import { imageAddress } from './images';

/**
 * The scan field holds the id of the StoredScan that the file belongs to.
 */
type StoredFile = { id: number; scan: number; name: string; type: string; content: FileContent };

/**
 * A stored room scan. The floor plan and photos are only sent with a single scan, not in lists.
 * Pictures are stored by name.
 */
type StoredScan = Omit<Scan, 'preview_url' | 'model_url'> & {
  /**
   * The id of the company that was scanned; it decides whose list the scan appears in and is never
   * sent.
   */
  company: number;
  picture?: string;
  /**
   * Missing while a scan is still processing, in which case model_url is null.
   */
  model?: FileContent;
  plan?: ScanFloorPlan;
  photos: string[];
};

export function seed({ firm }: Books): { scans: StoredScan[]; files: StoredFile[] } {
  const scans: StoredScan[] = [];
  // Numbers scans by their place in the list, starting at 1. That holds during seeding because
  // nothing is removed yet.
  const add = (company: number, scan: Omit<StoredScan, 'id' | 'company'>) =>
    scans.push({ id: scans.length + 1, company, ...scan });
  // Picks companies 1, 6, 11 and so on.
  for (const { id } of firm.companies.filter((company) => company.id % 5 === 1)) {
    add(id, {
      name: 'Main dining room',
      status: 'ready',
      device_model: 'iPhone 15 Pro',
      captured_at: ago((id + 3) * DAY),
      picture: `reservado-${id}-3x2.svg`,
      model: roomModel(),
      plan: roomPlan,
      photos: ['mesa', 'banco', 'reservado', 'silla', 'telas'].map((kind) => `${kind}-${id}.svg`),
      ...roomFacts,
    });
  }
  add(1, {
    name: 'Corner bench, to be copied',
    status: 'ready',
    device_model: 'iPad Pro',
    captured_at: ago(2 * DAY),
    picture: 'banco-41-3x2.svg',
    model: { kind: 'scan' },
    photos: [],
  });
  // Has no picture or model, so the app can show a scan that is still being worked on.
  add(1, { name: null, status: 'processing', captured_at: ago(HOUR), photos: [] });
  const plan = { kind: 'pdf', title: 'Seating plan', lines: ['Three booths by the windows.'] };
  const content = plan as FileContent;
  // Belongs to scan 1, the first one added above.
  const files = [{ id: 1, scan: 1, name: 'Seating plan.pdf', type: 'application/pdf', content }];
  return { scans, files };
}

const FILES = '/admin/scanner/files';
/**
 * Taking the storage fields out by name keeps them from the answer. A new internal field on
 * StoredScan must be listed here too, or it is sent along.
 */
function scanRecord(c: Ctx, { company, picture, model, plan, photos, ...scan }: StoredScan): Scan {
  return {
    ...scan,
    preview_url: picture ? imageAddress(c, picture) : null,
    model_url: model ? addressIn(c, `/admin/scanner/models/${scan.id}.glb`) : null,
  };
}

/**
 * Asynchronous because the size is only known once the content has been turned into bytes.
 */
const fileRecord = async (c: Ctx, { id, name, content }: StoredFile): Promise<DesignerFile> => ({
  id,
  name,
  url: addressIn(c, `${FILES}/${id}`),
  size: (await bytesOf(content)).length,
});

const askedScan = (c: Ctx) => rowById(c, c.get('world').scans.scans);
const filesOf = ({ scans }: World, scan: StoredScan) =>
  scans.files.filter((file) => file.scan === scan.id);

/** Scans need no session, because embedded pages and other apps don't send one. */
export function openPaths(api: Api) {
  api.get('/admin/scanner/models/:name', (c) => {
    // The name looks like '12.glb'; parseInt stops at the dot and gives 12.
    const id = parseInt(c.req.param('name'), 10);
    // Two things can be absent, the scan and its model, so both are checked.
    const { model } = found(c.get('world').scans.scans.find((scan) => scan.id === id));
    return sendFile(c, found(model), 'model/gltf-binary');
  });
  api.get(`${FILES}/:id`, (c) => {
    const { content, type } = rowById(c, c.get('world').scans.files);
    return sendFile(c, content, type);
  });
}

export function paths(api: Api) {
  api.get('/admin/scanner/scans', (c) => {
    const { scannable_type, scannable_id } = c.req.query();
    // A type other than 'company' leaves the list empty.
    const own = c
      .get('world')
      .scans.scans.filter(
        ({ company }) => scannable_type === 'company' && company === Number(scannable_id),
      );
    return listAnswer(c, own, { shown: (scan) => scanRecord(c, scan) });
  });
  api.get('/admin/scanner/scans/:id', async (c) => {
    const scan = askedScan(c);
    // These are promises still. They are awaited together below, and Promise.all keeps the order
    // of the files.
    const files = filesOf(c.get('world'), scan).map((file) => fileRecord(c, file));
    return c.json({
      data: {
        ...scanRecord(c, scan),
        photos: scan.photos.map((name) => ({ url: imageAddress(c, name) })),
      },
      designer_files: await Promise.all(files),
      floor_plan: scan.plan ?? null,
    });
  });
  api.patch('/admin/scanner/scans/:id', (c) => {
    // Just the name is taken from the body, so a request can't change the status or the owner.
    const { name } = sentFields<Pick<Scan, 'name'>>(c);
    return c.json({ data: scanRecord(c, Object.assign(askedScan(c), { name })) });
  });
  api.delete('/admin/scanner/scans/:id', (c) => {
    remove(c.get('world').scans.scans, askedScan(c));
    return c.json({ success: true });
  });
  api.post('/admin/scanner/scans/:id/files', async (c) => {
    const { files } = c.get('world').scans;
    const sent = c.get('body')?.file;
    // A plain text field named file is refused as well. After this check, the name and type can be
    // read.
    if (!(sent instanceof File)) refuse(422, 'The file field is required.');
    const { name, type } = sent;
    // Reading the content is the last wait before the file is stored. The id is chosen and pushed
    // without a pause after it, so two uploads at once can't get the same id.
    const content = await contentSent(sent);
    const file = { id: nextId(files), scan: askedScan(c).id, name, type, content };
    files.push(file);
    return c.json({ data: await fileRecord(c, file) }, 201);
  });
}
