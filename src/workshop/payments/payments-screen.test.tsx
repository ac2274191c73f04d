/*
 * Renders the payment history with a canned answer for its list request and checks the texts of
 * its rows.
 */
import { screen } from '@testing-library/react-native';

import { renderScreen } from '@/core/shell/testing';

import { HistorialCobros } from './payments-screen';

test('each payment says what is known of it', async () => {
  // The first payment has just an id and an amount, so its row falls back to "Cobro #1" and
  // "Pendiente". The second has its amount as text, '80.5', which must still read "$80.50".
  const data = [
    { id: 1, monto: 250 },
    { id: 2, monto: '80.5', notas: '', metodo: 'efectivo', pagado_en: '2026-03-09 18:00:00' },
  ];
  await renderScreen(<HistorialCobros />, {
    answers: { '/taller/cobros': { data, meta: { total: 2, last_page: 1 } } },
  });
  const texts = [
    '$250.00',
    'Cobro #1',
    'Pendiente',
    '$80.50',
    'efectivo',
    ' · 2026-03-09',
    'Pagado',
  ];
  // `getByText` throws unless exactly one element matches, so a text shown twice fails too.
  for (const text of texts) expect(screen.getByText(text)).toBeTruthy();
});
