/*
 * Checks how `paymentTotals` splits payments by their date, with amounts given as strings, numbers
 * and null.
 */
import { paymentTotals } from './payments';

test('payments count as collected once they have a date', () => {
  const payments = [
    { id: 1, monto: '1200.50', pagado_en: '2026-03-02 17:00:00' },
    { id: 2, monto: 300, pagado_en: '2026-03-05 10:00:00' },
    { id: 3, monto: 80, pagado_en: '' },
    { id: 4, monto: '20' },
    { id: 5, monto: null, pagado_en: null },
  ];
  // Pending is 80 + 20: an empty date counts as none, and a null amount adds nothing.
  expect(paymentTotals(payments)).toEqual({ collected: 1500.5, pending: 100 });
  expect(paymentTotals([])).toEqual({ collected: 0, pending: 0 });
});
