import { clientes } from '@/workshop/records/resources';
import type { Cliente } from '@/workshop/records/types';

import { emailsOf, phonesOf } from './contact';

/** A client as it is typed: each number and each address in a row of its own, which may be empty. */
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

/** What is saved of a form. */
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
