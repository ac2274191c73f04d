/*
 * Checks that unsaved edits don't survive leaving a form. One table describes the forms, and a
 * loop turns each row into a test that opens the form, notes the stored value, types over it,
 * leaves, and opens it again to compare. A last test checks that two profile forms with similar
 * content don't share a draft, even when one is left during its save.
 */
import type { Page } from '@playwright/test';

import { arriveAt, button, chooseInProfile, dialog } from './app';
import { expect, test } from './test';

const dana = 'dana@example.com';
const marta = 'marta@example.com';

/**
 * A string name matches any part of the label, ignoring case, so "Nombre de" finds a field whose
 * label goes on with more words. `first` settles it if several match.
 */
const field = (page: Page, name: string) => page.getByRole('textbox', { name }).first();

/** Taps buttons or tabs in turn. If several have the same name, it takes the topmost. */
async function tap(page: Page, names: (string | RegExp)[]) {
  for (const name of names) {
    // Screens that are covered can stay in the page, and the last match in document order is the
    // topmost one. The click waits until the target appears, so the taps need no pauses between
    // them.
    await button(page, name).or(page.getByRole('tab', { name })).last().click();
  }
}

type Form = {
  name: string;
  route: string;
  /** The taps that open the form on its screen. */
  open?: (string | RegExp)[];
  /** The text field that is edited. */
  edit: string;
  /** The taps that leave the form without saving. */
  leave: string[];
};

// prettier-ignore
const FORMS: Form[] = [
  { name: 'the workshop settings', route: '/taller/configuracion', open: [/Contacto y sitio web/], edit: 'Teléfono', leave: ['Volver'] },
  { name: 'the document design', route: '/taller/documentos', edit: 'Pie de página', leave: ['Volver'] },
  { name: 'a material', route: '/taller/inventario', open: [/Lino crudo/], edit: 'Cantidad', leave: ['Volver'] },
  { name: 'a new material', route: '/taller/inventario', open: ['+ Agregar material'], edit: 'Cantidad', leave: ['Volver'] },
  { name: 'a mailbox’s name', route: '/taller/correo', open: ['Cuentas de correo', /^Editar nombre de/], edit: 'Nombre de', leave: ['Cerrar cuentas', 'Volver'] },
  { name: 'a new mailbox', route: '/taller/correo', open: ['Cuentas de correo', 'Agregar buzón'], edit: 'Nombre del nuevo buzón', leave: ['Volver', 'Volver'] },
  { name: 'a domain’s confirmation address', route: '/taller/dominio', open: ['Editar'], edit: 'Correo de verificación', leave: ['Volver'] },
  { name: 'a new post', route: '/publicar', edit: 'Texto de la publicación', leave: ['Cancelar'] },
  { name: 'the firm’s own profile', route: '/business/settings/my-profile', edit: 'Phone', leave: ['Go back'] },
  { name: 'a deal', route: '/business/opportunities/31', edit: 'Name', leave: ['Close'] },
  { name: 'an e-mail template', route: '/business/email-templates/1', edit: 'Subject', leave: ['Go back'] },
  { name: 'a new e-mail template', route: '/business/email-templates/new', edit: 'Subject', leave: ['Go back'] },
  { name: 'a group’s info', route: '/business/chat/62?kind=group', open: [/^Open group info/, 'Edit group info'], edit: 'Group name', leave: ['Go back', 'Go back'] },
  { name: 'a company’s new contact', route: '/business/companies/9', open: ['Contacts', 'Add contact', 'Add a new contact manually'], edit: 'Phone', leave: ['Back to search', 'Close', 'Go back'] },
  { name: 'an order’s new work order', route: '/business/orders/1042?tab=workOrders', open: ['Add a work order'], edit: 'Title', leave: ['Cancel', 'Go back'] },
];

// Forms that are on their screen from the start have no `open`, and the empty default makes `tap`
// do nothing for them.
for (const { name, route, open = [], edit, leave } of FORMS) {
  test(`${name}: edits that were left unsaved are gone the next time`, async ({
    openAs,
    openBusiness,
  }) => {
    const page = route.startsWith('/business')
      ? await openBusiness(dana, route)
      : await openAs(marta, route);
    // The locator is made before the form is open, which is fine because it searches at each use.
    // The same one therefore also finds the field after the second opening.
    const input = field(page, edit);
    await tap(page, open);
    const stored = await input.inputValue();
    // "999" can be typed into number and text fields alike. It has to differ from the stored
    // value, or the last check would prove nothing.
    await input.fill('999');
    await tap(page, leave);
    // Makes sure that the taps really left the screen. Otherwise the next opening could find the
    // same form still in place.
    await expect(page).not.toHaveURL(route);

    await arriveAt(page, route);
    await tap(page, open);
    await expect(input).toHaveValue(stored);
  });
}

test('the firm’s profile and the member’s profile have separate drafts', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness(dana, '/business/settings/my-profile');
  await field(page, 'Phone').fill('+1 312 555 0177');
  // The save is held until the form has been left, so its answer arrives when the firm's profile
  // is no longer on screen. The member's profile must then open as an editable form of its own.
  const answer = server.hold('/admin/settings/my-profile', { method: 'PUT' });
  await button(page, 'Save changes').click();
  await button(page, 'Go back').click();
  answer();
  await dialog(page, 'Saved').getByText('OK').click();

  await arriveAt(page, '/cuenta');
  await chooseInProfile(page, 'Editar perfil');
  await expect(page.getByLabel('Especialidad')).toBeEditable();
});
