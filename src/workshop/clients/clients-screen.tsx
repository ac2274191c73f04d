/*
 * Shows the clients and leads from the list to a profile or to the form. Two independent states
 * control this: one picks the profile that covers the list, the other opens the form. Closing the
 * form therefore returns to whichever of the two it was opened from.
 */
import { useState } from 'react';

import { Fila } from '@/core/ui/row';
import { PantallaTaller } from '@/core/ui/titled-screen';
import { RecordList } from '@/workshop/lists/record-list';
import { AvatarCliente } from '@/workshop/records/client-avatar';
import { clientes } from '@/workshop/records/resources';
import type { Cliente } from '@/workshop/records/types';
import { useDeletion } from '@/workshop/records/use-deletion';
import { WithDetail } from '@/workshop/ui/with-detail';

import { ClientFormSheet } from './client-form-sheet';
import { PerfilCliente } from './client-profile';
import { contactLine } from './contact';

/**
 * The list of the workshop's clients. An opened profile covers the list, which keeps its scroll
 * position.
 */
export function Clientes() {
  const [shown, setShown] = useState<Cliente | null>(null);
  // Null means no form, `{}` a form for a new client and `{ client }` an edit. The wrapping object
  // tells a new client from a closed form.
  const [form, setForm] = useState<{ client?: Cliente } | null>(null);

  // The rows and the list share this one object: a long press asks through it, and `RecordList`
  // receives it too.
  const deletion = useDeletion('Borrar cliente');
  // The request is wrapped in a function, so the long press alone deletes nothing; `ask` decides
  // whether to run it.
  const remove = ({ id, nombre }: Cliente) =>
    void deletion.ask(id, nombre, () => clientes.borrar(id));

  return (
    <>
      <WithDetail
        detail={
          shown && (
            <PerfilCliente
              cliente={shown}
              onVolver={() => setShown(null)}
              onEditar={(client) => setForm({ client })}
            />
          )
        }
      >
        <PantallaTaller titulo="Clientes" onNuevo={() => setForm({})}>
          <RecordList<Cliente>
            resource="clientes"
            deletion={deletion}
            empty="Todavía no tienes clientes."
            renderRow={(client) => (
              <Fila
                avatar={<AvatarCliente nombre={client.nombre} />}
                titulo={client.nombre}
                detalle={contactLine(client)}
                onPress={() => setShown(client)}
                onLongPress={() => remove(client)}
              />
            )}
          />
        </PantallaTaller>
      </WithDetail>
      {form && <ClientFormSheet client={form.client} onClose={() => setForm(null)} />}
    </>
  );
}
