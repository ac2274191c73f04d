import { useQueryClient } from '@tanstack/react-query';
import { View } from 'react-native';

import { Formulario } from '@/core/ui/form-sheet';
import { useForm } from '@/core/ui/use-form';
import { AvatarCliente } from '@/workshop/records/client-avatar';
import { clientQuery, refreshClients } from '@/workshop/records/queries';
import { clientes } from '@/workshop/records/resources';
import type { Cliente } from '@/workshop/records/types';

import { CamposCliente } from './client-fields';
import { datosCliente, formCliente } from './client-form';

type Props = {
  /** Left out for a new one. */
  client?: Cliente;
  onClose: () => void;
};

/** The form of a client. */
export function ClientFormSheet({ client, onClose }: Props) {
  const cache = useQueryClient();
  const form = useForm({
    place: client ? `client ${client.id}` : 'new client',
    title: client ? 'Editar cliente' : 'Nuevo cliente',
    start: formCliente(client),
    onClose,
  });

  const save = async () => {
    const body = datosCliente(form.fields);
    if (!body.nombre) return;
    await form.save(async () => {
      if (client) {
        const saved = await clientes.actualizar(client.id, body);
        // The profile shows it even if it can't be read again.
        cache.setQueryData(clientQuery(client.id).queryKey, { ...client, ...saved });
      } else {
        await clientes.crear(body);
      }
      await refreshClients(cache);
    });
  };

  return (
    <Formulario {...form.frame} onGuardar={save}>
      <View style={{ alignItems: 'center' }}>
        <AvatarCliente nombre={form.fields.nombre} size={64} />
      </View>
      <CamposCliente form={form.fields} onChange={form.change} />
    </Formulario>
  );
}
