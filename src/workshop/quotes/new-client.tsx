/*
 * Collects the fields of a new client, checks them, creates the client and hands the stored record
 * to `onCreado`. The fields and the saving state belong to the `form` that the parent passes in,
 * so this component keeps no draft of its own. Cancelling goes through the same `form`.
 */
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { showAlert } from '@/core/device/dialogs';
import { isEmail } from '@/core/format/email';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { SavingContext } from '@/core/ui/saving-context';
import { CamposCliente } from '@/workshop/clients/client-fields';
import { datosCliente } from '@/workshop/clients/client-form';
import { clientes } from '@/workshop/records/resources';
import type { Cliente } from '@/workshop/records/types';

import type { NewClient } from './use-new-client';

type Props = { form: NewClient; onCreado: (cliente: Cliente) => void };

/** The form for a new client, shown inside the client picker. */
export function NuevoClienteInline({ form, onCreado }: Props) {
  const { bottom } = useSafeAreaInsets();
  const { saving } = form;

  const create = () => {
    const body = datosCliente(form.fields);
    // The checks stop at the first problem, so the user sees one alert at a time.
    if (!body.nombre) return showAlert('Escribe el nombre del cliente');
    // `every` is true for an empty list, so a client without e-mail addresses passes.
    if (!body.emails.every(isEmail)) return showAlert('Revisa el correo del cliente');
    // `onCreado` runs only with the record that the request returned. If the request fails, it is
    // skipped and the error goes on to `form.save`.
    const make = async () => onCreado(await clientes.crear(body));
    void form.save(make, undefined, 'No se pudo crear el cliente');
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
        <Button title="Guardar y seleccionar" busy={saving} style={styles.save} onPress={create} />
      </View>
    </ScrollView>
  );
}

const styles = {
  content: { gap: 20, padding: 16 },
  actions: { flexDirection: 'row', gap: 12 },
  save: { flex: 1 },
} as const;
