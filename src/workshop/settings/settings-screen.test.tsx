/*
 * Runs the settings screen against a fake server: each case opens the business section, types a
 * name, saves, and then checks the messages, the save button and the typed text. The cases differ
 * in the stored record, the name and the server's answers. The answers share the `saved` flag, so
 * the server behaves differently once it has accepted a save.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { pass, renderScreen } from '@/core/shell/testing';

import { Configuracion } from './settings-screen';

const business = { nombre: 'Los Álamos', moneda: 'MXN', servicios: 'Sofás' };
const workshop = { data: { workstation_id: 2, requiere_configuracion: false } };
/**
 * Returns a function, so that the rejected promise is only created when the save request arrives.
 * Status 422 is what makes the screen show the errors of single fields.
 */
const refusal = (errors: object) => () =>
  Promise.reject({ isAxiosError: true, response: { status: 422, data: { errors } } });

const SAVED = 'Datos del negocio guardados.';
const CHECK = 'Revisa los campos marcados.';
const FAILED = 'No se pudo guardar. Tus cambios siguen aquí; vuelve a intentarlo.';

type Case = {
  record?: object;
  name?: string;
  /** The server's response to the save. `after` is its status for the requests that follow. */
  save?: number | (() => unknown);
  after?: number;
  says: string[];
  /** Whether there are still unsaved changes after the save. */
  pending: boolean;
};

test.each<[string, Case]>([
  ['a save', { says: [SAVED], pending: false }],
  ['a save, and no answer to what follows it', { after: 500, says: [SAVED], pending: false }],
  ['a server in trouble', { save: 500, says: [FAILED], pending: true }],
  [
    'a refusal',
    {
      save: refusal({ nombre: ['Ya existe.', 'Otro'], servicios: ['Muy largo.'] }),
      says: [CHECK, 'Ya existe.', 'Servicios y especialidades: Muy largo.'],
      pending: true,
    },
  ],
  ['no name', { name: ' ', says: [CHECK, 'Escribe el nombre de tu negocio.'], pending: true }],
  [
    'no currency, which has no field here',
    {
      record: { moneda: '' },
      says: [
        CHECK,
        'Moneda del negocio: Escribe el código de 3 letras, por ejemplo MXN.',
        'Completar datos del negocio →',
      ],
      pending: true,
    },
  ],
])('%s', async (_, { record, name = 'El Roble', save, after, says, pending }) => {
  // Once true, reads return the new name and the `after` status takes effect. Before that, `(saved
  // && after) || workshop` gives the normal answer, so the screen can load even in the case with
  // `after: 500`.
  let saved = false;
  const sent: object[] = [];
  await renderScreen(<Configuracion />, {
    route: '/taller/ajustes',
    answers: {
      '/taller/negocio': ({ method, data }) => {
        if (method === 'get')
          return { data: { ...business, ...record, ...(saved && { nombre: name }) } };
        sent.push(JSON.parse(data));
        // A failing save leaves before `saved` is set, so reads keep returning the old name.
        if (save) return typeof save === 'number' ? save : save();
        saved = true;
        return { data: { ...business, nombre: 'El Roble' } };
      },
      '/taller/propio': () => (saved && after) || workshop,
      '/admin/header-data': () => (saved && after) || { data: { workstations: [] } },
    },
  });
  // The name field is mounted only while its section is open.
  await fireEvent.press(screen.getByText('Negocio'));
  const field = screen.getByPlaceholderText('Ej. Tapicería San José');
  await fireEvent.changeText(field, name);
  await fireEvent.press(screen.getByText('Guardar datos del negocio'));
  await pass(3000);

  for (const text of says) expect(screen.getByText(text)).toBeOnTheScreen();
  // The save button is rendered only while the form has changes, so its presence stands for
  // `pending`.
  expect(!!screen.queryByText('Guardar datos del negocio')).toBe(pending);
  expect(field).toHaveDisplayValue(name);
  // Fields that the screen doesn't show are sent back unchanged.
  if (saved) expect(sent).toEqual([expect.objectContaining({ nombre: name, servicios: 'Sofás' })]);
});
