import { clientes } from '@/workshop/records/resources';
import type { Cliente } from '@/workshop/records/types';

import { emailsOf, phonesOf } from './contact';

/**
 * The fields of the client form. `telefonos` and `emails` have one entry for each input, which may
 * be empty.
 */
export type ClientForm = {
  nombre: string;
  empresa: string;
  direccion: string;
  telefonos: string[];
  emails: string[];
};

export function formCliente(cliente?: Cliente): ClientForm {
  const [telefonos, emails] = cliente ? [phonesOf(cliente), emailsOf(cliente)] : [[], []];
  return {
    nombre: cliente?.nombre ?? '',
    empresa: cliente?.empresa ?? '',
    direccion: cliente?.direccion ?? '',
    telefonos: telefonos.length ? telefonos : [''],
    emails: emails.length ? emails : [''],
  };
}

/** The request body for a client form. Empty phone numbers and e-mail addresses are left out. */
export function datosCliente(form: ClientForm) {
  return {
    nombre: form.nombre.trim(),
    empresa: form.empresa.trim() || null,
    direccion: form.direccion.trim() || null,
    telefonos: filledRows(form.telefonos),
    emails: filledRows(form.emails),
  };
}

/** Reads and writes one client for its form. */
export const clientRecord = (id: number) => clientes.record(id, formCliente, datosCliente);

const filledRows = (rows: string[]) => rows.map((row) => row.trim()).filter(Boolean);
