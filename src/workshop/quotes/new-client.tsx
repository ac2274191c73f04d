import { useQueryClient } from '@tanstack/react-query';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { showAlert } from '@/core/device/dialogs';
import { isEmail } from '@/core/format/email';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { SavingContext } from '@/core/ui/saving-context';
import { useForm } from '@/core/ui/use-form';
import { CamposCliente } from '@/workshop/clients/client-fields';
import { datosCliente, formCliente } from '@/workshop/clients/client-form';
import { allClients, refreshClients } from '@/workshop/records/queries';
import { clientes } from '@/workshop/records/resources';
import type { Cliente } from '@/workshop/records/types';

type Props = {
  onCreado: (cliente: Cliente) => void;
  onCancelar: () => void;
  /** Told when saving begins and when it ends. */
  onOcupado: (saving: boolean) => void;
};

/** The form of a client who isn't in the list yet. */
export function NuevoClienteInline({ onCreado, onCancelar, onOcupado }: Props) {
  const cache = useQueryClient();
  const { bottom } = useSafeAreaInsets();
  const form = useForm({
    place: 'new client of a quote',
    title: 'Nuevo cliente',
    start: formCliente(),
    onClose: onCancelar,
  });
  const { saving } = form;

  const create = async () => {
    const body = datosCliente(form.fields);
    if (!body.nombre) return showAlert('Escribe el nombre del cliente');
    if (!body.emails.every(isEmail)) return showAlert('Revisa el correo del cliente');
    onOcupado(true);
    await form.save(
      async () => {
        const client = await clientes.crear(body);
        cache.setQueryData(allClients.queryKey, (others = []) => [
          client,
          ...others.filter(({ id }) => id !== client.id),
        ]);
        void refreshClients(cache);
        onCreado(client);
      },
      undefined,
      'No se pudo crear el cliente',
    );
    onOcupado(false);
  };

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
    >
      <AppText kind="title">Nuevo cliente</AppText>
      <SavingContext value={saving}>
        <CamposCliente form={form.fields} onChange={form.change} />
      </SavingContext>
      <View style={styles.actions}>
        <Button kind="secondary" title="Cancelar" disabled={saving} onPress={form.close} />
        <Button
          title="Guardar y seleccionar"
          busy={saving}
          style={styles.save}
          onPress={() => void create()}
        />
      </View>
    </ScrollView>
  );
}

const styles = {
  content: { gap: 20, padding: 16 },
  actions: { flexDirection: 'row', gap: 12 },
  save: { flex: 1 },
} as const;
