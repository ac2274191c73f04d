/*
 * Pins down how the typed texts of a quote become numbers, a total and a request body. The cases
 * cover which numbers can be read, which lines are saved or counted, where the title comes from,
 * and when a quote may go out for approval.
 */
import {
  areReadable,
  canBeApproved,
  formOfQuote,
  NEW_LINE,
  newQuote,
  quoteBody,
  totalOf,
  type QuoteLine,
} from './quote-form';

const line = (descripcion: string, cantidad: string, precio: string): QuoteLine => ({
  descripcion,
  cantidad,
  precio,
});
const withLines = (...lines: QuoteLine[]) => ({ ...newQuote(12), lines });

// A price of '1,234' passes and '1.234' doesn't, while the quantity '1.125' does, since quantities
// allow four decimals.
test.each([
  ['1.125', '150,50', true],
  ['', ' ', true],
  ['2', '-3', true],
  ['dos', '10', false],
  ['2', '1,234', true],
  ['2', '1.234', false],
])('%j pieces at %j can be read: %p', (cantidad, precio, can) =>
  expect(areReadable([line('Sofá', cantidad, precio)])).toBe(can),
);

test('only described lines are saved, and the first of them names a new quote', () => {
  const form = withLines(line(' ', '1', '100'), line(' Sofá ', '2', '1,5'), line('Tela', '', ''));
  expect(quoteBody({ ...form, notas: ' ' })).toEqual({
    cliente_id: 12,
    titulo: 'Sofá',
    notas: null,
    items: [
      { descripcion: 'Sofá', cantidad: 2, precio: 1.5 },
      { descripcion: 'Tela', cantidad: 0, precio: 0 },
    ],
  });
  // 1 × 100 + 2 × 1.5 + 0. The line without a description counts here, although `quoteBody` leaves
  // it out.
  expect(totalOf(form.lines)).toBe(103);
  // Each line is rounded to whole cents first, so that the total is the sum of the amounts shown.
  expect(totalOf([line('Tela', '2.5', '37.33')])).toBe(93.33);
  // Each 0.005 rounds up to 0.01, which makes 0.03. Rounding only the sum, 0.015, couldn't give
  // that.
  expect(totalOf(Array(3).fill(line('Hilo', '0.5', '0.01')))).toBe(0.03);
  expect(quoteBody(newQuote()).titulo).toBe('Cotización');
});

test('a quote that is edited keeps its title', () => {
  const items = [{ descripcion: 'Silla', cantidad: 4, precio: 99.5 }];
  const quote = { id: 1, cliente_id: null, titulo: 'Comedor', items, total: 398, estado: '' };
  const form = formOfQuote(quote);
  expect(quoteBody({ ...form, lines: [line('Mesa', '1', '5')] }).titulo).toBe('Comedor');
  // The quote has no `notas`: the form holds them as an empty text, and the body turns that into
  // null.
  expect(quoteBody(form)).toEqual({ cliente_id: null, titulo: 'Comedor', notas: null, items });
  expect(formOfQuote({ ...quote, items: [] }).lines).toEqual([NEW_LINE]);
});

// In the last case the only price, 9, is on a line without a description. What would be sent
// totals 0, so approval is refused.
test.each([
  ['work with a price', withLines(line('Silla', '1', '10')), true],
  ['nobody to send it to', { ...withLines(line('Silla', '1', '10')), cliente_id: null }, false],
  ['nothing described', withLines(line('', '1', '10')), false],
  [
    'a price only beside what is sent',
    withLines(line('Silla', '1', ''), line('', '1', '9')),
    false,
  ],
])('a quote for approval with %s', (_, form, can) => expect(canBeApproved(form)).toBe(can));
