import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { ChatAttachment } from '@/corvane/chat/records';

import type { Luck } from '../../luck';
import type { Api, World } from '../../types';
import { contentOf, type Recipe } from '../files/content';

type Bytes = Uint8Array<ArrayBuffer>;
/** Samples are read or drawn when somebody opens them. */
type StoredFile = { type: string; content: () => Bytes | Promise<Bytes> };
export type ChatFiles = Map<string, StoredFile>;

const PLACE = '/api/v1/admin/chat/files/';

/** Keeps a file for a chat, and says how its message carries it. */
function keep(files: ChatFiles, name: string, file: StoredFile): ChatAttachment {
  const place = `${files.size + 1}/${name.replace(/[^\w.]+/g, '-')}`;
  files.set(place, file);
  const kind = file.type.split('/')[0]!;
  return {
    url: PLACE + place,
    name_file: name,
    mime_type: file.type,
    file_type: ['image', 'video', 'audio'].includes(kind) ? kind : 'file',
  };
}

export const keepSent = ({ chat }: World, sent: File[]): Promise<ChatAttachment[]> =>
  Promise.all(
    sent.map(async (file) => {
      const bytes = new Uint8Array(await file.arrayBuffer());
      return keep(chat.files, file.name, { type: file.type, content: () => bytes });
    }),
  );

/** The seconds that each recording takes, which there is in a woman's and in a man's voice. */
const VOICE_NOTES: Record<string, number> = { 'on-site': 10, fabric: 10, thread: 9, schedule: 8 };

const WOMEN = [104, 201, 203, 205];

const PICTURES: Record<string, string> = { booth: 'reservado', cloth: 'telas', seam: 'costura' };

const DOCUMENTS: Record<string, { name: string; type: string; recipe: Recipe }> = {
  drawing: {
    name: 'Signed drawing.pdf',
    type: 'application/pdf',
    recipe: {
      kind: 'pdf',
      title: 'Booths, as drawn',
      lines: [
        'Seat height 18 inches, back height 42 inches.',
        'Approved by the customer as drawn.',
      ],
    },
  },
  film: { name: 'Making a booth.webm', type: 'video/webm', recipe: { kind: 'video' } },
  model: { name: 'Booth.glb', type: 'model/gltf-binary', recipe: { kind: 'model' } },
};

/** Something that people of the firm send each other: a picture, a document, a voice note. */
export function sampleFile(
  files: ChatFiles,
  sample: string,
  from: number,
  luck: Luck,
): ChatAttachment {
  const duration = VOICE_NOTES[sample];
  if (duration) {
    const recording = `${sample}-${WOMEN.includes(from) ? 'woman' : 'man'}.mp3`;
    const content = () => new Uint8Array(readFileSync(join(__dirname, 'voice-notes', recording)));
    return { ...keep(files, 'Voice note.mp3', { type: 'audio/mpeg', content }), duration };
  }
  const { name, type, recipe } = DOCUMENTS[sample] ?? {
    name: `${sample}.svg`,
    type: 'image/svg+xml',
    recipe: { kind: 'picture', name: `${PICTURES[sample]}-${luck.whole(1, 40)}-4x5.svg` },
  };
  const file = keep(files, name, { type, content: () => contentOf(recipe) });
  return recipe.kind === 'picture' ? { ...file, width: 800, height: 1000 } : file;
}

/** Players and pictures send no session. Players also ask for a part of a file, to jump in it. */
export function openPaths(api: Api) {
  api.get('/admin/chat/files/:name{.+}', async (c) => {
    const file = c.get('world').chat.files.get(c.req.param('name'));
    if (!file) return c.notFound();
    const bytes = await file.content();
    const headers = {
      'content-type': file.type || 'application/octet-stream',
      'accept-ranges': 'bytes',
    };
    const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(c.req.header('range') ?? '') ?? [];
    const first = Number(from);
    if (!from || first >= bytes.length) return c.body(bytes, 200, headers);
    const part = bytes.slice(first, to ? Number(to) + 1 : undefined);
    const range = `bytes ${first}-${first + part.length - 1}/${bytes.length}`;
    return c.body(part, 206, { ...headers, 'content-range': range });
  });
}
