/*
 * Takes one new owner through the whole setup of a workshop in the browser, from its name to a
 * registered domain with a mailbox. The steps form a chain in which the later ones build on what
 * the earlier ones stored, and the setup is left and resumed midway. Several steps get bad input
 * first and good input afterwards, so the same run covers refusal and recovery. The test also
 * reaches into the server's data and clock, to bring about what the page alone can't.
 */
import { choosePhoto, goTo, passingWords } from './app';
import { expect, test } from './test';
import { setClock } from '../server/clock';

test('a new owner sets the workshop up, with a break, and gets a domain', async ({
  page,
  openAs,
  server,
}) => {
  // The wait starts before the app is opened and is awaited only later, so that a text which shows
  // for a moment can't come and go unnoticed.
  const intro = passingWords(page, 'Tu negocio está tomando forma.');
  await openAs('nuria@example.com', '/');
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  const write = (field: string, text: string) => page.getByLabel(field, { exact: true }).fill(text);
  // Keyboard input goes to whatever has the focus, so the search field must be focused before
  // typing starts, or the first letters could be lost.
  const choose = async (button: string, search: string, choice: string) => {
    await press(button);
    await expect(page.getByPlaceholder(/^Buscar/)).toBeFocused();
    await page.keyboard.type(search);
    await page.getByRole('button', { name: choice }).click();
  };

  // The app opens the setup by itself, instead of the community.
  await intro;
  // A lone space counts as no name at all.
  await write('Nombre de tu negocio', ' ');
  await press('Continuar');
  await expect(page.getByText('Escribe el nombre de tu negocio.')).toBeVisible();
  await write('Nombre de tu negocio', 'Tapicería Costa');
  // The second click must not carry the setup past the next step, where the logo is chosen.
  await page.getByRole('button', { name: 'Continuar' }).dblclick();
  server.fail('GET', '/taller/negocio', 500);
  await choosePhoto(page, () => press('Elegir logotipo'));
  await expect(page.getByText('Cambiar logotipo')).toBeVisible();
  await press('Continuar');
  await write('Ciudad', 'Cholula');
  await choose('Seleccionar país', 'mexico', 'México');

  // The owner leaves the setup halfway, the business is edited on another device, and the setup
  // then continues at the same step.
  await press('Entrar a mi negocio · terminar después');
  await expect(page).toHaveURL(/\/negocio\/3$/);
  // The edit goes straight into the server's data. The check of the whole business further down
  // proves that the later steps don't overwrite it.
  server.world.ownBusiness.get(3)!.descripcion = 'Sillas y sillones';
  await goTo(page, '/taller/bienvenida');
  await expect(page.getByLabel('Ciudad')).toHaveValue('Cholula');
  await press('Continuar');
  await page.getByLabel('Número de teléfono').pressSequentially('+34 600 123 456');
  await press('Continuar');
  // Two letters are too few for a currency code, so the setup stays on this step.
  await write('Código de moneda', 'mx');
  await press('Elegir mi dominio');
  await expect(
    page.getByText('Elige una moneda o escribe su código de tres letras.'),
  ).toBeVisible();
  await page.getByRole('radio', { name: 'MXN' }).click();
  await press('Elegir mi dominio');

  await expect(page.getByRole('heading', { name: 'Elige tu dominio' })).toBeVisible();
  // The country is stored as a code although it was picked by name. The phone number is stored as
  // prefix, dot and digits, so +34 600 123 456 becomes +34.600123456.
  expect(server.world.ownBusiness.get(3)).toMatchObject({
    nombre: 'Tapicería Costa',
    descripcion: 'Sillas y sillones',
    ciudad: 'Cholula',
    pais: 'MX',
    telefono: '+34.600123456',
    moneda: 'MXN',
  });

  await write('Dominio', 'Muebles.com');
  await press('Consultar disponibilidad');
  await expect(page.getByText('Ese dominio no está disponible.')).toBeVisible();
  await write('Dominio', 'tapiceriacosta.com');
  await press('Consultar disponibilidad');
  await press('Continuar →');
  await write('Nombre', 'Nuria');
  await write('Apellido', 'Costa');
  await write('Correo actual para verificar el dominio', 'nuria@example.com');
  await write('Número de teléfono', '+52 222 555 0199');
  await write('Dirección', 'Calle 5 de Mayo 12');
  // The list of countries can be searched by dialling code as well as by name.
  await choose('Seleccionar país', '+52', 'México');
  await write('Ciudad', 'Puebla');
  // Three digits get through the form, which complains about the state instead.
  await write('Código postal', '720');
  await press('Revisar pedido →');
  await expect(page.getByText('Selecciona un estado o provincia de la lista.')).toBeVisible();
  await choose('Seleccionar estado o provincia', 'pueb', 'Puebla');
  await press('Revisar pedido →');
  await page.getByRole('checkbox').click();
  await press('Activar mi dominio →');

  // The server rejects the incomplete postal code.
  await expect(page.getByRole('alertdialog')).toContainText('código postal');
  await press('OK');
  await write('Código postal', '72000');
  await press('Revisar pedido →');
  await press('Activar mi dominio →');
  await expect(page.getByText('○ Registro del dominio en proceso')).toBeVisible();

  // The minutes count from Date.now() and not from the clock set before, so a call with 2 lands
  // about one minute after a call with 1.
  const inAMinute = (minutes: number) =>
    setClock(new Date(Date.now() + minutes * 60_000).toISOString());
  inAMinute(1);
  await press('Actualizar estado');
  await expect(page.getByText('✓ Dominio registrado')).toBeVisible();
  await press('Reenviar correo de confirmación');
  await expect(page.getByText('Espera unos minutos antes de volver a intentarlo.')).toBeVisible();
  // The confirmation is set in the server's data, since no mail is opened here. It must come
  // before the refresh that finds the mailbox ready.
  server.world.domainOrders[0]!.registrant.confirmed = true;
  inAMinute(2);
  await press('Actualizar estado');
  await expect(page.getByText('Tu buzón admin@tapiceriacosta.com está listo')).toBeVisible();

  await press('Continuar a mi negocio →');
  await expect(page.getByText('Tu negocio está listo.')).toBeVisible();
  await press('Entrar a mi negocio');
  await expect(page).toHaveURL(/\/negocio\/3$/);
  await expect(page.getByText('Tapicería Costa').first()).toBeVisible();
});
