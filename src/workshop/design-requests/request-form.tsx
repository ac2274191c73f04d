/*
 * Collects the fields of a design request and sends them with `disenos.pedir`. `useForm` holds the
 * values, starting from `NEW_REQUEST`, and `field` connects each input to one of them. On submit,
 * `requestBody` turns the values into the request.
 */
import { View } from 'react-native';

import { showAlert } from '@/core/device/dialogs';
import { Opciones } from '@/core/ui/choices';
import { Formulario } from '@/core/ui/form-sheet';
import { Campo } from '@/core/ui/text-field';
import { useForm } from '@/core/ui/use-form';
import { disenos } from '@/workshop/records/resources';

import { KINDS, NEW_REQUEST, requestBody, UNITS } from './new-request';
import { ReferencePhotos } from './reference-photos';

/**
 * The form for a design request. Photos upload slowly, so the user can close the form during the
 * save.
 */
export function RequestForm({ onClose }: { onClose: () => void }) {
  const form = useForm({
    place: 'design request',
    title: 'Pedir diseño',
    start: NEW_REQUEST,
    onClose,
  });
  const { field } = form;

  const submit = async () => {
    // The piece is the one field that is checked here. Spaces alone count as empty, and then no
    // save starts.
    if (!form.fields.pieza.trim()) return;
    const { saved } = await form.save(
      (request) => disenos.pedir(requestBody(request)),
      'Revisa la pieza y las fotos e intenta de nuevo.',
      'No se pudo enviar',
    );
    // An alert can still appear when the user has closed the form during the save.
    if (saved) showAlert('Pedido enviado', 'Te avisamos aquí mismo cuando estén los archivos.');
  };

  // The measures stay texts all the way: "90" is sent as "90" and a blank field as an empty text.
  // `ReferencePhotos` names its prop `photos`, so the value and the handler are passed separately
  // instead of being spread.
  return (
    <Formulario {...form.frame} onCerrar={form.leave} onGuardar={submit}>
      <Campo etiqueta="Pieza" placeholder="Ej: Booth en L para restaurante" {...field('pieza')} />
      <Opciones etiqueta="Qué necesitas" opciones={KINDS} {...field('tipo')} />
      <View style={styles.sides}>
        <View style={styles.side}>
          <Campo etiqueta="Alto" teclado="numeric" {...field('alto')} />
        </View>
        <View style={styles.side}>
          <Campo etiqueta="Ancho" teclado="numeric" {...field('ancho')} />
        </View>
        <View style={styles.side}>
          <Campo etiqueta="Fondo" teclado="numeric" {...field('profundo')} />
        </View>
      </View>
      <Opciones etiqueta="Unidad" opciones={UNITS} {...field('unidad')} />
      <ReferencePhotos photos={form.fields.fotos} onChange={field('fotos').onChange} />
      <Campo
        etiqueta="Detalles"
        placeholder="Material, respaldo, curvas, lo que haga falta."
        multilinea
        {...field('notas')}
      />
    </Formulario>
  );
}

const styles = {
  sides: { flexDirection: 'row', gap: 12 },
  side: { flex: 1, minWidth: 0 },
} as const;
