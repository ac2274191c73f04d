/*
 * Pins down the exact texts made from a scan's figures, above all for zero, null and blank input.
 */
import type { PlanObject, Scan } from './scan';
import { formatArea, formatDimensions, formatFileSize, summarizeObjects } from './scan-texts';

const scan = (fields: Partial<Scan>): Scan => ({ id: 1, ...fields });

// 12.5 × 10.7639 is 134.5, rounded to 135. The area may come as a string, and 0 counts as known.
test.each([
  [scan({ stats: { room_area_sqm: '12.5' } }), '135 ft²'],
  [scan({ stats: { room_area_sqm: 0 } }), '0 ft²'],
  [scan({ stats: null }), null],
])('the area of %j is %s', (one, area) => expect(formatArea(one)).toBe(area));

test.each([
  [{ width_m: 4, length_m: 5, height_m: 2.5 }, '13.1 × 16.4 × 8.2 ft (4.0 × 5.0 × 2.5 m)'],
  [{ width_m: 0, length_m: 3, height_m: null }, '0.0 × 9.8 ft (0.0 × 3.0 m)'],
  [{ height_m: 2.5 }, null],
  [null, null],
])('the size of %j is %s', (dimensions, size) =>
  expect(formatDimensions(scan({ dimensions }))).toBe(size),
);

test('furniture is counted by its kind', () => {
  // Trimming merges 'chair ' with 'chair' and turns the blank into 'item'. Item and table tie at
  // 1, so the alphabet decides.
  const kinds = ['chair', 'table', ' ', 'chair '];
  const objects = kinds.map((category) => ({ category }) as PlanObject);
  expect(summarizeObjects(objects)).toBe('2 chair · 1 item · 1 table');
  expect(summarizeObjects(null)).toBe('');
});

// 1536 / 1024 = 1.5 rounds up to 2. One byte below a megabyte is still given in KB, hence 1024.
test.each([
  [null, null],
  [0, null],
  [512, '512 B'],
  [1536, '2 KB'],
  [1024 * 1024 - 1, '1024 KB'],
  [2.5 * 1024 * 1024, '2.5 MB'],
])('%s bytes are %s', (bytes, size) => expect(formatFileSize(bytes)).toBe(size));
