/*
 * Pins down the rules for attachments: which kind a record counts as, how large its picture is
 * shown, how a length in seconds reads, and which rows the panel offers.
 */
import { lengthOf } from '@/corvane/kit/format/length';

import { attachmentRows } from './attachment-rows';
import { attachmentKind, pictureSize } from './attachment-rules';
import type { ChatAttachment } from './records';

// The order of the checks matters here: `Booth.USDZ` is a model despite its image type, and an
// image type outranks a video MIME type.
test.each<[ChatAttachment, kind: string]>([
  [{ name_file: 'Booth.USDZ', file_type: 'image' }, 'model'],
  [{ url: 'https://x/a.glb', filename: 'scan' }, 'file'],
  [{ url: 'https://x/a.glb?v=2', filename: 'scan' }, 'model'],
  [{ mime_type: 'model/gltf+json' }, 'model'],
  [{ file_type: 'image', mime_type: 'video/mp4' }, 'image'],
  [{ mime_type: 'VIDEO/mp4' }, 'video'],
  [{ url: 'https://x/a.mp3?v=2', name_file: 'Note' }, 'audio'],
  [{ name_file: 'voice.m4a', mime_type: 'application/octet-stream' }, 'audio'],
  [{ name_file: 'Plan.pdf', mime_type: 'application/pdf' }, 'file'],
  [{}, 'file'],
])('%j is shown as %s', (attachment, kind) => {
  expect(attachmentKind(attachment)).toBe(kind);
});

// For 500 × 2000 the height decides: 260 / 2000 = 0.13, which gives 65 × 260. An unknown side
// gives the fixed 240 × 180.
test.each([
  [1000, 500, 240, 120],
  [500, 2000, 65, 260],
  [100, 50, 100, 50],
  [undefined, 50, 240, 180],
])('a picture of %p × %p stands at %d × %d', (width, height, shownWidth, shownHeight) => {
  expect(pictureSize({ width, height })).toEqual({ width: shownWidth, height: shownHeight });
});

test.each([
  [0, '0:00'],
  [65.9, '1:05'],
  [-1, '0:00'],
  [NaN, '0:00'],
])('%d seconds read %s', (seconds, text) => {
  expect(lengthOf(seconds)).toBe(text);
});

test('the panel offers what the conversation can take', () => {
  // Reduces each row to its key, or to "key: note", with the label standing in for a null key.
  const offered = (options = {}) =>
    attachmentRows(options).map(({ key, label, note }) =>
      note ? `${key ?? label}: ${note}` : key,
    );

  expect(offered()).toEqual(['photos', 'camera', 'document', 'appointment']);
  expect(offered({ ofOrder: true }).slice(3)).toEqual([
    'Contact: Soon',
    'Share Order: Soon',
    'Location: Soon',
    'Send Money: Soon',
  ]);
  expect(offered({ channelSwitch: true, emailEnabled: true }).slice(0, 3)).toEqual([
    'sms: No number',
    'email',
    'photos',
  ]);
  // Skips the two channel rows and the three file rows.
  expect(offered({ channelSwitch: true, templates: true, clientActions: true }).slice(5)).toEqual([
    'templates',
    'opportunity',
    'appointment',
    'estimate',
    'invoice',
    'note',
    'task',
  ]);
});
