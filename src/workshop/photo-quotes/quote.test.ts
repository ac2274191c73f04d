/*
 * Pins down how the typed texts of a photo quote are read, summed and judged. Prices and
 * quantities are checked first on their own, then as cents added over lines, and last as part of a
 * whole quote. The later tests start from one valid line and one valid header and spread a single
 * change over them, so a wrong result points to that change.
 */
import {
  lineCents,
  money,
  newLine,
  priceCents,
  quantity,
  readableParts,
  totalCents,
  validQuote,
  type PartidaCotizacion,
} from './quote';

// The limit of 1,000,000 itself is accepted. "0.29" needs the rounding: 0.29 * 100 is
// 28.999999999999996 in floating point.
test.each([
  ['12,5', 1250],
  ['12.5', 1250],
  [' 7 ', 700],
  ['0.29', 29],
  ['1000000', 100_000_000],
  ['1000000.01', undefined],
  ['-3', undefined],
  ['1e3', undefined],
  ['12.345', undefined],
  ['1,234.5', 123450],
  ['', undefined],
])('the price "%s" is %s cents', (text, cents) => expect(priceCents(text)).toBe(cents));

// Only digits may appear, so "007" is 7, but the space that a price may have around it is refused
// here.
test.each([
  ['007', 7],
  ['999', 999],
  ['1000', undefined],
  ['0', undefined],
  ['2.5', undefined],
  [' 2', undefined],
  ['', undefined],
])('the quantity "%s" is %s', (text, pieces) => expect(quantity(text)).toBe(pieces));

const photo = { uri: 'file:///silla.jpg', name: null, type: null, size: null };
const chairs: PartidaCotizacion = {
  ...newLine(),
  description: 'Tres sillas',
  quantity: '3',
  unitPrice: '19.99',
  photos: [photo],
};

test('sums are exact, and have no value as soon as one price has none', () => {
  // 3 × 1999 = 5997 cents. The next sum adds 3 × 120,000, which makes 365,997.
  expect(money(lineCents(chairs))).toBe('59.97');
  expect(money(totalCents([chairs, { ...chairs, unitPrice: '1200' }]))).toBe('3,659.97');
  expect(money(totalCents([chairs, newLine()]))).toBe('—');
  expect(money(totalCents([]))).toBe('0.00');
});

const header = { client: 'Ana', city: 'Puebla', country: 'México', currency: 'MXN', notes: '' };

// The columns are the change to the line, the change to the header, and whether the quote passes
// for the analysis and for the PDF.
test.each<[string, Partial<PartidaCotizacion>, object, boolean, boolean]>([
  ['is whole', {}, {}, true, true],
  ['has no client', {}, { client: ' ' }, false, false],
  ['has a currency in small letters', {}, { currency: 'mxn' }, false, false],
  ['has a description of two letters', { description: ' ab ' }, {}, false, false],
  ['has no price yet', { unitPrice: '' }, {}, true, false],
  ['has a blank for a price', { unitPrice: ' ' }, {}, false, false],
  ['has no photos', { photos: [] }, {}, false, true],
])('a quote that %s', (_, line, more, canBeAnalysed, canBePrinted) => {
  const lines = [{ ...chairs, ...line }];
  expect(validQuote(lines, { ...header, ...more }, true)).toBe(canBeAnalysed);
  expect(validQuote(lines, { ...header, ...more })).toBe(canBePrinted);
});

test('no unreadable price or currency stays behind once nobody can see them', () => {
  // "1.234,5" is emptied rather than corrected, and "MX" falls back to the first currency, since
  // it lacks a third letter.
  const hidden = readableParts([chairs, { ...chairs, unitPrice: '1.234,5' }], 'MX');
  expect(hidden.lines.map(({ unitPrice }) => unitPrice)).toEqual(['19.99', '']);
  expect(validQuote(hidden.lines, { ...header, ...hidden }, true)).toBe(true);
  expect(readableParts([], 'MXN').currency).toBe('MXN');
});

test('a quote has one to ten lines', () => {
  expect(validQuote([], header)).toBe(false);
  expect(validQuote(Array(10).fill(chairs), header)).toBe(true);
  expect(validQuote(Array(11).fill(chairs), header)).toBe(false);
});
