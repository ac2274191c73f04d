/*
 * Shows the sheet that creates a client or, when `client` is given, edits it. `useForm` holds the
 * typed fields and supplies the props of the frame, and the avatar follows the name as it is
 * typed.
 */
import { View } from 'react-native';

import { Formulario } from '@/core/ui/form-sheet';
import { useForm } from '@/core/ui/use-form';
import { AvatarCliente } from '@/workshop/records/client-avatar';
import { clientes } from '@/workshop/records/resources';
import type { Cliente } from '@/workshop/records/types';

import { CamposCliente } from './client-fields';
import { clientRecord, datosCliente, formCliente } from './client-form';

type Props = {
  /** The client to edit. Omit it to create one. */
  client?: Cliente;
  onClose: () => void;
};

export function ClientFormSheet({ client, onClose }: Props) {
  // `place` differs for each client, and `record` is undefined for a new one.
  const form = useForm({
    place: client ? `client ${client.id}` : 'new client',
    title: client ? 'Editar cliente' : 'Nuevo cliente',
    about: client?.nombre,
    start: formCliente(client),
    record: client && clientRecord(client.id),
    onClose,
  });
  const { nombre } = form.fields;
  // A name of blanks trims to an empty text, so `form.save` isn't called.
  const save = () => nombre.trim() && form.save((fields) => clientes.crear(datosCliente(fields)));

  return (
    <Formulario {...form.frame} onGuardar={save}>
      <View style={{ alignItems: 'center' }}>
        <AvatarCliente nombre={nombre} size={64} />
      </View>
      <CamposCliente form={form.fields} onChange={form.change} />
    </Formulario>
  );
}
