import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { Fila } from '@/core/ui/row';
import { PantallaTaller } from '@/core/ui/titled-screen';
import { RecordList } from '@/workshop/lists/record-list';
import { useListaTaller } from '@/workshop/lists/use-workshop-list';
import { askToDelete } from '@/workshop/records/ask-to-delete';
import { AvatarCliente } from '@/workshop/records/client-avatar';
import { refreshClients } from '@/workshop/records/queries';
import { clientes } from '@/workshop/records/resources';
import type { Cliente } from '@/workshop/records/types';
import { WithDetail } from '@/workshop/ui/with-detail';

import { ClientFormSheet } from './client-form-sheet';
import { PerfilCliente } from './client-profile';
import { contactLine } from './contact';

/** The workshop's clients. A client's profile lies over the list. */
export function Clientes() {
  const cache = useQueryClient();
  const list = useListaTaller<Cliente>('clientes');
  const [shown, setShown] = useState<Cliente | null>(null);
  const [form, setForm] = useState<{ client?: Cliente } | null>(null);

  const remove = ({ id, nombre }: Cliente) =>
    askToDelete('Borrar cliente', nombre, async () => {
      await clientes.borrar(id);
      await refreshClients(cache);
    });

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
          <RecordList
            list={list}
            empty="Todavía no tienes clientes."
            renderRow={(client) => (
              <Fila
                avatar={<AvatarCliente nombre={client.nombre} />}
                titulo={client.nombre}
                detalle={contactLine(client)}
                onPress={() => setShown(client)}
                onLongPress={() => void remove(client)}
              />
            )}
          />
        </PantallaTaller>
      </WithDetail>
      {form && <ClientFormSheet client={form.client} onClose={() => setForm(null)} />}
    </>
  );
}
