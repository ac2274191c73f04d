import type { HiloMensajes } from './api';
import { conPaginaAnterior, conPaginaNueva, HILO_VACIO, type Hilo } from './thread';

/** The messages of a range of ids, as the server hands them out: the oldest first. */
const pagina = (desde: number, hasta: number): HiloMensajes => ({
  messages: Array.from({ length: hasta - desde + 1 }, (_, i) => ({
    id: desde + i,
    outgoing_person_id: 7,
    message: `${desde + i}`,
    attachments: [],
    created_at: '2026-01-05 10:00:00',
  })),
  has_more: desde > 1,
  next_before_id: desde,
  participants: {},
});

type Paso = { nueva: [number, number] } | { anterior: [number, number]; cursor: number };
const leer = (pasos: Paso[]) =>
  pasos.reduce<Hilo>(
    (hilo, paso) =>
      'nueva' in paso
        ? conPaginaNueva(hilo, pagina(...paso.nueva))
        : conPaginaAnterior(hilo, pagina(...paso.anterior), paso.cursor),
    HILO_VACIO,
  );

test.each<[string, Paso[], ids: [number, number], cursor: number | null]>([
  ['the newest page alone', [{ nueva: [51, 100] }], [51, 100], 51],
  [
    'a message that the newest page no longer reaches stays',
    [{ nueva: [51, 100] }, { anterior: [1, 50], cursor: 51 }, { nueva: [54, 103] }],
    [1, 103],
    null,
  ],
  [
    'the next older page is the one before the oldest held',
    [{ nueva: [51, 100] }, { nueva: [61, 110] }, { anterior: [21, 50], cursor: 51 }],
    [21, 110],
    21,
  ],
  [
    'after a long absence it begins anew',
    [{ nueva: [51, 100] }, { anterior: [1, 50], cursor: 51 }, { nueva: [151, 200] }],
    [151, 200],
    151,
  ],
  [
    'an older page that was asked for before it began anew comes too late',
    [{ nueva: [51, 100] }, { nueva: [151, 200] }, { anterior: [1, 50], cursor: 51 }],
    [151, 200],
    151,
  ],
])('%s', (_, pasos, [desde, hasta], cursor) => {
  const hilo = leer(pasos);
  const ids = Array.from({ length: hasta - desde + 1 }, (_, i) => hasta - i);
  expect(hilo.mensajes.map(({ id }) => id)).toEqual(ids);
  expect(hilo.anterior).toBe(cursor);
});

test('the newest page corrects what is held, and leaves the rest as it was', () => {
  const antes = leer([{ nueva: [1, 4] }]);
  const cambiada = pagina(2, 5);
  cambiada.messages[0]!.message = 'corregido';
  cambiada.messages.splice(1, 1);
  const hilo = conPaginaNueva(antes, cambiada);
  expect(hilo.mensajes.map(({ message }) => message)).toEqual(['5', '4', 'corregido', '1']);
  expect(hilo.mensajes[1]).toBe(antes.mensajes[0]);
});
