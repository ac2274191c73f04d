import { startStandIn, type StandIn } from '../../stand-in';
import { visitor } from '../../testing';

let server: StandIn;
beforeAll(async () => {
  server = await startStandIn({ webRoot: '.' });
});
afterAll(() => server.close());

test("a job's balance is due when it is done, paid when it is delivered, and gone with the job", async () => {
  const marta = visitor(server, 'marta');
  // A time zone in which it is already the next day.
  server.world.accounts[0]!.preferences.zona_horaria = 'Pacific/Kiritimati';
  const totals = async () => {
    const { data } = await marta.get('/taller/cobros/resumen', { params: { periodo: 'dia' } });
    return [data.data.pendiente, data.data.cobrado];
  };
  // The totals before the job exists are the baseline, so payments already in the data don't
  // matter.
  const [pending, paid] = await totals();
  const job = { titulo: 'Sofá', precio: 100.5, estado: 'en_proceso' };
  const { id } = (await marta.post('/taller/trabajos', job)).data.data;
  for (const [estado, due, received] of [
    ['terminado', 100.5, 0],
    ['cancelado', 0, 0],
    ['terminado', 100.5, 0],
    ['entregado', 0, 100.5],
    ['en_proceso', 100.5, 0],
    ['entregado', 0, 100.5],
    ['cancelado', 0, 100.5],
  ] as const) {
    await marta.put(`/taller/trabajos/${id}`, { estado });
    // Including the status in the comparison shows which step failed.
    expect([estado, ...(await totals())]).toEqual([estado, pending + due, paid + received]);
  }
});
