import { useQueryClient } from '@tanstack/react-query';
import { View } from 'react-native';

import { showAlert } from '@/core/device/dialogs';
import { useDraft } from '@/core/session/use-draft';
import { Opciones } from '@/core/ui/choices';
import { Formulario } from '@/core/ui/form-sheet';
import { Campo } from '@/core/ui/text-field';
import { disenos } from '@/workshop/records/resources';

import { KINDS, NEW_REQUEST, requestBody, UNITS, type NewRequest } from './new-request';
import { ReferencePhotos } from './reference-photos';

/**
 * The form of a new request. Photos may take long to arrive, so it can be left meanwhile: the sending
 * goes on, and if it fails, all that was entered is there when the form opens again.
 */
export function RequestForm({ onClose }: { onClose: () => void }) {
  const cache = useQueryClient();
  const { draft, setDraft, sending, send, clear } = useDraft('design request', NEW_REQUEST);
  const field = <Name extends keyof NewRequest>(name: Name) => ({
    valor: draft[name],
    onChange: (value: NewRequest[Name]) => setDraft((now) => ({ ...now, [name]: value })),
  });

  const cancel = () => {
    if (!sending) clear();
    onClose();
  };

  const submit = async () => {
    if (!draft.pieza.trim()) return;
    const failure = await send(async (request) => {
      await disenos.pedir(requestBody(request));
      await cache.invalidateQueries({ queryKey: ['taller', 'disenos'] });
    });
    if (failure) {
      showAlert('No se pudo enviar', 'Revisa la pieza y las fotos e intenta de nuevo.');
    } else {
      onClose();
      showAlert('Pedido enviado', 'Te avisamos aquí mismo cuando estén los archivos.');
    }
  };

  return (
    <Formulario
      visible
      titulo="Pedir diseño"
      guardando={sending}
      onCerrar={cancel}
      onGuardar={submit}
    >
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
      <ReferencePhotos photos={draft.fotos} onChange={field('fotos').onChange} />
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
