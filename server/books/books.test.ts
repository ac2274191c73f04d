/*
 * Generates the books for 150 clients at a fixed time and checks that the records agree with each
 * other: references lead to existing rows, sums match, and payments fit the state of each job. It
 * also checks that the data is varied enough.
 */
import { setClock } from '../clock';
import { makeBooks } from './index';

// The clock must be set before the books are made, since their dates are relative to today.
beforeAll(() => setClock('2026-03-10T15:00:00Z'));
afterAll(() => setClock());

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

test('the busy workshop has books in which everything fits together', () => {
  const { clients, quotes, jobs, jobPhotos, payments, appointments } = makeBooks(150);
  expect(clients).toHaveLength(150);

  const ids = (rows: { id: number }[]) =>
    new Set<number | null | undefined>(rows.map(({ id }) => id));
  const [clientIds, jobIds] = [ids(clients), ids(jobs)];
  expect(quotes.every(({ cliente_id }) => clientIds.has(cliente_id))).toBe(true);
  expect(payments.every(({ trabajo_id }) => !trabajo_id || jobIds.has(trabajo_id))).toBe(true);
  expect(jobPhotos.every(({ trabajo_id }) => jobIds.has(trabajo_id))).toBe(true);

  for (const { items, total } of quotes) {
    expect(items!.length).toBeGreaterThan(1);
    expect(sum(items!.map(({ cantidad, precio }) => cantidad * precio))).toBe(total);
  }
  for (const job of jobs) {
    const quote = quotes.find(({ id }) => id === job.cotizacion_id);
    // A job without a quote skips this comparison, but its payments are still checked below.
    if (quote) {
      const { cliente_id, titulo, total: precio } = quote;
      expect(job).toMatchObject({ cliente_id, titulo, precio });
      expect(quote.estado).toBe('aceptada');
    }
    const paid = sum(
      payments.filter((one) => one.trabajo_id === job.id).map(({ monto }) => Number(monto)),
    );
    // A delivered or finished job must be paid exactly in full. Any other may be paid in part, but
    // never beyond its price.
    if (/entregado|terminado/.test(job.estado)) expect(paid).toBe(job.precio);
    else expect(paid).toBeLessThanOrEqual(Number(job.precio));
  }
  expect(new Set(quotes.map(({ estado }) => estado)).size).toBe(4);
  expect(new Set(jobs.map(({ estado }) => estado)).size).toBe(4);
  // The first seven characters are year and month, such as 2026-03, so the payments must spread
  // over more than 20 different values.
  expect(new Set(payments.map(({ pagado_en }) => pagado_en?.slice(0, 7))).size).toBeGreaterThan(20);
  // Appointments without an end are skipped. One that ends at the moment it starts counts as
  // wrong.
  expect(appointments.filter(({ end_at, start_at }) => end_at && end_at <= start_at)).toEqual([]);
});
