/*
 * Checks that a daily report reaches the server complete when saves fail, answers are slow or
 * lost, or the user leaves early. Answers and notes are saved as drafts by PUT while the user
 * types, and handing in is a separate POST that must come after the last draft. The tests steer
 * this with server.fail and server.hold, then compare the order of requests or the stored report
 * with what was typed.
 */
import { arriveAt, button, dialog } from './app';
import { expect, test } from './test';

const REPORT = '/business/reports/daily';

test('on a bad line, what is handed in is what was typed last', async ({
  openBusiness,
  server,
}) => {
  const { entries } = server.world.timeClock;
  const miriams = entries.find(({ personId, check_out }) => personId === 201 && !check_out)!;
  // Copying Miriam's open entry to person 104 puts the signed-in user on the clock, so that “Clock
  // out” is there to be clicked.
  entries.push({ ...miriams, id: 1, personId: 104 });
  const page = await openBusiness('dana@example.com', '/business/time-tracking');
  await page.getByRole('button', { name: 'Clock out' }).click();
  // A function, so that each call looks at the requests made so far. The hand-in carries no
  // payload, which is why it appears below as ['POST', undefined].
  const sent = () =>
    server.requests
      .filter(({ method, path }) => method !== 'GET' && path.includes('/reports/daily'))
      .map(({ method, body }) => [method, (body as any).payload?.blockers.value]);
  const notes = page.getByRole('textbox', { name: 'Observaciones' });
  for (const name of [/regresada/, /limpias/]) {
    const saves = sent().length;
    await page.getByRole('radiogroup', { name }).getByText('Si').click();
    // Each answer waits for its own save. Otherwise two quick answers could share one request, and
    // the count taken in “before” would not be settled.
    await expect.poll(sent).toHaveLength(saves + 1);
  }
  await expect(page.getByText(/^Guardado/)).toBeVisible();
  await expect(page.getByText('•  Algo salio mal hoy — explica que paso abajo.')).toBeVisible();
  const before = sent().length;

  server.fail('PUT', /reports\/daily/, 500);
  await notes.fill('A table');
  await expect(page.getByText('No se pudo guardar tu borrador.')).toBeVisible();

  const release = server.hold(/reports\/daily/);
  // This draft is held on its way while a longer text is typed and handed in. The latest text must
  // therefore go out as a further PUT after the held one, and the POST last.
  await notes.fill('A table came back');
  await expect(page.getByText('Guardando…')).toBeVisible();
  await notes.fill('A table came back: the seam was open');
  await page.getByRole('button', { name: 'Enviar y cerrar turno' }).click();
  await expect(page.getByRole('button', { name: 'Enviando…' })).toBeDisabled();
  await expect(notes).not.toBeEditable();
  release();
  // The pattern accepts 3h 10m to 3h 19m, so a few minutes passing during the test do no harm.
  await expect(page.getByText(/^Turno cerrado. Trabajaste 3h 1\dm hoy.$/)).toBeVisible();

  await page.getByRole('button', { name: 'Listo' }).click();
  await expect(page.getByText('Ready to start your day')).toBeVisible();
  expect(sent().slice(before)).toEqual([
    ['PUT', 'A table'],
    ['PUT', 'A table came back'],
    ['PUT', 'A table came back: the seam was open'],
    ['POST', undefined],
  ]);
  expect(server.world.dailyReports[1]).toMatchObject({
    status: 'submitted',
    payload: { blockers: { value: 'A table came back: the seam was open' } },
  });
});

test('whoever leaves early loses nothing, and a lost answer doesn’t hide that the report is in', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness('dana@example.com', `${REPORT}?report_id=18`);
  await page
    .getByRole('radiogroup', { name: /regresada/ })
    .getByText('No')
    .click();
  await page
    .getByRole('radiogroup', { name: /limpias/ })
    .getByText('Si')
    .click();
  await page.getByRole('textbox', { name: 'Observaciones' }).fill('All went well');
  // Leaving follows the typing at once, without waiting for the draft to be reported as saved, so
  // the notes must be sent on the way out.
  await page.getByRole('button', { name: 'Go back' }).click();
  await expect
    .poll(() => server.world.dailyReports[0]!.payload.blockers?.value)
    .toBe('All went well');

  await arriveAt(page, `${REPORT}?report_id=18`);
  // The hand-in is stored but its answer is lost. The page must still reach the closing screen
  // instead of reporting a failure.
  server.fail('POST', /submit$/, 0, { stored: true });
  await page.getByRole('button', { name: 'Enviar y cerrar turno' }).click();
  await page.getByRole('button', { name: 'Listo' }).click();
  // “18th” is not a valid id and must not be read as 18; the page reports on today's report
  // instead.
  await arriveAt(page, `${REPORT}?report_id=18th`);
  await expect(page.getByText('Ya entregaste el reporte de hoy.')).toBeVisible();
  await expect(page.getByText('Un reporte entregado no se edita.')).toBeVisible();
});

test('a hand-in that fails after the user has left is retried as a whole', async ({
  openBusiness,
  server,
}) => {
  const page = await openBusiness('dana@example.com', `${REPORT}?report_id=18`);
  const answer = (name: RegExp, text: string) =>
    page.getByRole('radiogroup', { name }).getByText(text).click();
  await answer(/regresada/, 'No');
  await answer(/limpias/, 'Si');
  const report = server.world.dailyReports[0]!;
  // Waiting for the last answer to be stored keeps its PUT from being caught by the hold and using
  // up one of the two failures.
  await expect.poll(() => report.payload.areas_clean?.value).toBe('yes');

  const release = server.hold(/reports\/daily/, { method: 'PUT' });
  // Submitting the report saves the draft first, and so does leaving the screen.
  server.fail('PUT', /reports\/daily/, 422, { times: 2 });
  await button(page, 'Enviar y cerrar turno').click();
  await button(page, 'Go back').click();
  await expect(button(page, 'Enviando…')).toBeHidden();
  release();
  // Retrying from the dialog must save the draft and submit it, though the report screen is gone.
  // Two saves failed, yet no other dialog may remain afterwards.
  await dialog(page, 'No se pudo enviar tu reporte.').getByText('Reintentar').click();
  await expect.poll(() => report.status).toBe('submitted');
  await expect(page.getByRole('alertdialog')).toBeHidden();
});
