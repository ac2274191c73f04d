/*
 * Checks that a stored setup draft resumes at a valid step, and that writing one leaves out what
 * needn't be kept.
 */
import { setPref } from '@/core/api/storage';
import { formularioNegocio } from '@/workshop/business/business';

import { parseDraft, readDraft, writeDraft } from './setup-draft';

/**
 * `JSON.stringify` drops undefined values, so omitting `version` gives a draft without that key,
 * as `parseDraft` expects of earlier versions.
 */
const draft = (paso: unknown, version?: number) => JSON.stringify({ datos: {}, paso, version });

test.each([
  ['the domain', draft(5, 2), 5],
  ['before the start', draft(-3, 2), 0],
  ['past the end', draft(9, 2), 5],
  ['the end of an earlier version', draft(5), 4],
  ['a step of an earlier version', draft(2, 1), 2],
  ['no step', draft(undefined, 2), undefined],
  ['no draft', null, undefined],
  ['something else', '[1', undefined],
])('goes on where it stopped: %s', (_, text, paso) => expect(parseDraft(text).paso).toBe(paso));

test('holds only what the steps edit and the server lacks', async () => {
  // Stored under the legacy key, so `readDraft` finds it by falling back.
  await setPref('negocio-bienvenida-5', JSON.stringify({ datos: { nombre: 'Costa' }, paso: 1 }));
  expect(await readDraft(5)).toEqual({ datos: { nombre: 'Costa' }, paso: 1 });

  const saved = { nombre: 'Taller', ciudad: 'Puebla', whatsapp: '+52 222' };
  // `nombre` equals the saved value, and `whatsapp` isn't a field of the setup, so just `ciudad`
  // remains in the draft.
  const datos = { ...formularioNegocio(saved), ciudad: 'Cholula', whatsapp: '' };
  await writeDraft(5, { datos, paso: 3 }, saved);
  expect(await readDraft(5)).toEqual({ datos: { ciudad: 'Cholula' }, paso: 3 });
  // Drafts of earlier versions contain more fields. Those are ignored: the server's values are
  // newer.
  expect(parseDraft('{"datos":{"whatsapp":"","pais":"MX"}}').datos).toEqual({ pais: 'MX' });
});
