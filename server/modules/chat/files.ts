import type { ChatAttachment } from '@/corvane/chat/records';

import type { Api, World } from '../../types';
import { contentOf, type Recipe } from '../files/content';

type StoredFile = { content: Uint8Array<ArrayBuffer> | Recipe; type: string };
export type ChatFiles = Map<string, StoredFile>;

const PLACE = '/api/v1/admin/chat/files/';

/** Keeps a file for a chat, and gives the address under which it opens again. */
function keep(files: ChatFiles, name: string, file: StoredFile): string {
  const place = `${files.size + 1}/${name.replace(/[^\w.]+/g, '-')}`;
  files.set(place, file);
  return PLACE + place;
}

export const sampleFile = (files: ChatFiles, name: string, type: string, content: Recipe) => ({
  url: keep(files, name, { content, type }),
  name_file: name,
  mime_type: type,
});

const KINDS = ['image', 'video', 'audio'];

export async function keepSent({ chat }: World, sent: File[]): Promise<ChatAttachment[]> {
  return Promise.all(
    sent.map(async (file) => {
      const content = new Uint8Array(await file.arrayBuffer());
      const kind = file.type.split('/')[0]!;
      return {
        url: keep(chat.files, file.name, { content, type: file.type }),
        name_file: file.name,
        mime_type: file.type,
        file_type: KINDS.includes(kind) ? kind : 'file',
      };
    }),
  );
}

/** Players and pictures send no session. Players also ask for a part of a file, to jump in it. */
export function openPaths(api: Api) {
  api.get('/admin/chat/files/:name{.+}', async (c) => {
    const file = c.get('world').chat.files.get(c.req.param('name'));
    if (!file) return c.notFound();
    const { content, type } = file;
    const bytes = content instanceof Uint8Array ? content : await contentOf(content);
    const headers = {
      'content-type': type || 'application/octet-stream',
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
