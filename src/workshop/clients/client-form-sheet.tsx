import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';

import { showAlert } from '@/core/device/dialogs';
import { Formulario } from '@/core/ui/form-sheet';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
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

/** The form of a client. What it holds is gone when it closes. */
export function ClientFormSheet({ client, onClose }: Props) {
  const cache = useQueryClient();
  const [form, setForm] = useState(() => formCliente(client));
  const { busy: saving, run } = useOneAtATime();

  const save = async () => {
    const body = datosCliente(form);
    if (!body.nombre) return;
    try {
      if (client) {
        const saved = await clientes.actualizar(client.id, body);
        // The profile shows it even if it can't be read again.
        cache.setQueryData(clientQuery(client.id).queryKey, { ...client, ...saved });
      } else {
        await clientes.crear(body);
      }
    } catch {
      showAlert('No se pudo guardar', 'Revisa los datos e intenta de nuevo.');
      return;
    }
    await refreshClients(cache);
    onClose();
  };

  return (
    <Formulario
      visible
      titulo={client ? 'Editar cliente' : 'Nuevo cliente'}
      guardando={saving}
      onCerrar={() => !saving && onClose()}
      onGuardar={() => run(save)}
    >
      <View style={{ alignItems: 'center' }}>
        <AvatarCliente nombre={form.nombre} size={64} />
      </View>
      <CamposCliente form={form} onChange={setForm} />
    </Formulario>
  );
}
