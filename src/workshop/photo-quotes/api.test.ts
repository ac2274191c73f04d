/*
 * Checks how the quote's lines become a request and how the server's answers are taken back. Two
 * sample lines with three photos go through `quoteBody`, and the same lines are merged with a good
 * analysis and with spoiled ones. The last test feeds `itemsPdf` values that it must refuse.
 */
import { OddAnswer } from '@/core/api/answers';
import { answerWith } from '@/core/api/testing';
import type { PickedFile } from '@/core/device/files';

import { analysedLines, itemsPdf, quoteBody, type AnalisisCotizacion } from './api';
import { newLine } from './quote';

const header = { client: ' Ana ', city: 'Puebla', country: 'México', currency: 'MXN', notes: '' };
/**
 * The name is null, so the file names expected below must come from the photo's number and type.
 */
const photo = (type: string | null): PickedFile => ({
  uri: 'file:///foto',
  name: null,
  type,
  size: null,
});
/**
 * Covers the variations in one list: spaces to trim, a decimal comma, three kinds of photo type,
 * and a second line with neither price nor yards.
 */
const lines = [
  {
    ...newLine(),
    description: ' Silla ',
    unitPrice: '12,5',
    yards: 1.5,
    photos: [photo('image/png'), photo('image/webp')],
  },
  { ...newLine(), description: 'Sofá', photos: [photo(null)] },
];

test('the form counts the photos through, and leaves out what has no value', async () => {
  const sent: unknown[] = [];
  // Records each call instead of building a real form, so the order of the fields and the file
  // parts can be compared.
  const append = jest
    .spyOn(FormData.prototype, 'append')
    .mockImplementation((name, value) => void sent.push([name, value]));
  await quoteBody(lines, header, 'T-1');
  append.mockRestore();

  // Photo numbers run on across lines: the first line has 0 and 1, the second has 2. Only PNG gets
  // the ending .png. WebP keeps its type under a .jpg name, and a missing type becomes image/jpeg.
  // The second line has no `unit_price` or `yards` entry, because undefined values are skipped.
  expect(sent).toEqual([
    ['client_name', 'Ana'],
    ['city', 'Puebla'],
    ['country', 'México'],
    ['currency', 'MXN'],
    ['notes', ''],
    ['timezone', expect.any(String)],
    ['ticket', 'T-1'],
    ['items[0][description]', 'Silla'],
    ['items[0][quantity]', '1'],
    ['items[0][measurements]', ''],
    ['items[0][unit_price]', '12.5'],
    ['items[0][yards]', '1.5'],
    ['items[0][photo_indices][]', '0'],
    ['photos[]', { uri: 'file:///foto', name: 'foto-0.png', type: 'image/png' }],
    ['items[0][photo_indices][]', '1'],
    ['photos[]', { uri: 'file:///foto', name: 'foto-1.jpg', type: 'image/webp' }],
    ['items[1][description]', 'Sofá'],
    ['items[1][quantity]', '1'],
    ['items[1][measurements]', ''],
    ['items[1][photo_indices][]', '2'],
    ['photos[]', { uri: 'file:///foto', name: 'foto-2.jpg', type: 'image/jpeg' }],
  ]);
});

const item = { description: 'Silla, con espuma', unit_price: 95.5, yards: 1 };
const answer: AnalisisCotizacion = {
  items: [item, item],
  currency: 'MXN',
  notes: '',
  ticket: 'T-1',
};

// The analysis replaces what the user had: the price '12,5' becomes '95.5' and 1.5 yards become 1.
// The ids stay, so each line remains the same one.
test('an analysis gives each line its price', () => {
  expect(analysedLines(lines, answer)).toMatchObject([
    { id: lines[0]!.id, description: 'Silla, con espuma', unitPrice: '95.5', yards: 1 },
    { id: lines[1]!.id, unitPrice: '95.5' },
  ]);
});

// Each case spoils one part of the good answer. One bad item rejects the whole analysis, even
// though the other item is fine.
test.each<[string, object]>([
  ['too few items', { items: [item] }],
  ['a price that is none', { items: [item, { ...item, unit_price: null }] }],
  ['no items', { items: undefined }],
  ['no ticket', { ticket: undefined }],
])('an analysis with %s is a failed one', (_, part) => {
  expect(() => analysedLines(lines, { ...answer, ...part })).toThrow(OddAnswer);
});

// Covers a missing value, a value that isn't text, and text that lacks the expected beginning.
test.each([undefined, 7, 'PGh0bWw+'])('%s is no PDF', async (pdf) => {
  answerWith(() => ({ data: { pdf } }));
  await expect(itemsPdf([], header, 'T-1')).rejects.toThrow('No recibimos un PDF válido.');
});
