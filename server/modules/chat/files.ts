import type { ChatAttachment } from '@/corvane/kit/messaging/records';

import { found } from '../../answers';
import { contentSent, KINDS, sendFile, type FileContent, type Recipe } from '../../file-content';
import type { Luck } from '../../luck';
import type { Api, World } from '../../types';

type StoredFile = { type: string; content: FileContent };
export type ChatFiles = Map<string, StoredFile>;

const PLACE = '/api/v1/admin/chat/files/';

/** Stores a chat file, and returns it as a message's attachment. */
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
    sent.map(async (file) =>
      keep(chat.files, file.name, { type: file.type, content: await contentSent(file) }),
    ),
  );

/**
 * The length of each sample voice note, in seconds. All exist in a woman's and in a man's voice.
 */
const VOICE_NOTES: Record<string, number> = { 'on-site': 10, fabric: 10, thread: 9, schedule: 8 };

const WOMEN = [104, 201, 203, 205];

const PICTURES: Record<string, string> = { booth: 'reservado', cloth: 'telas', seam: 'costura' };

const DOCUMENTS: Record<string, { name: string; content: Recipe }> = {
  drawing: {
    name: 'Signed drawing.pdf',
    content: {
      kind: 'pdf',
      title: 'Booths, as drawn',
      lines: [
        'Seat height 18 inches, back height 42 inches.',
        'Approved by the customer as drawn.',
      ],
    },
  },
  film: { name: 'Making a booth.webm', content: { kind: 'video' } },
  model: { name: 'Booth.glb', content: { kind: 'model' } },
};

/** Stores a sample file for a chat, such as a picture, a document or a voice note. */
export function sampleFile(
  files: ChatFiles,
  sample: string,
  from: number,
  luck: Luck,
): ChatAttachment {
  const keepSample = (name: string, content: Recipe) =>
    keep(files, name, { type: KINDS[content.kind][1], content });

  const duration = VOICE_NOTES[sample];
  if (duration) {
    const name = `${sample}-${WOMEN.includes(from) ? 'woman' : 'man'}`;
    return { ...keepSample('Voice note.mp3', { kind: 'voice', name }), duration };
  }
  const document = DOCUMENTS[sample];
  if (document) return keepSample(document.name, document.content);
  const name = `${PICTURES[sample]}-${luck.whole(1, 40)}-4x5.svg`;
  return { ...keepSample(`${sample}.svg`, { kind: 'picture', name }), width: 800, height: 1000 };
}

/** Chat files need no session, because media players and images don't send one. */
export function openPaths(api: Api) {
  api.get('/admin/chat/files/:name{.+}', (c) => {
    const { content, type } = found(c.get('world').chat.files.get(c.req.param('name')));
    return sendFile(c, content, type);
  });
}
