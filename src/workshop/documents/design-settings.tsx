/*
 * The form edits a copy of the saved design, and both buttons save it first: one then opens a
 * sample PDF, the other confirms. A save writes the server's answer into the query cache, from
 * which this form takes its data. One combined flag covers saving and opening the sample.
 */
import { View } from 'react-native';

import { spanishMessage } from '@/core/api/errors';
import { path } from '@/core/api/path';
import { showAlert } from '@/core/device/dialogs';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { RetryText } from '@/core/ui/retry-text';
import { SavingContext } from '@/core/ui/saving-context';
import { Cargando } from '@/core/ui/states';
import { Campo } from '@/core/ui/text-field';
import { useForm } from '@/core/ui/use-form';
import { useJobs } from '@/core/ui/use-jobs';

import { DESIGN_KEY, designRecord, documentos } from './design-api';
import { DesignCard } from './design-card';
import { isColor, MODELOS, type DisenoDocumentos } from './designs';
import { abrirPdf } from './open-pdf';

const TITLE = 'Diseño de documentos';
const NOT_DONE = 'No se pudo completar';
/**
 * Explains failures of both the save and the sample, with a general text to fall back on.
 */
const whyNot = (failure: unknown) => spanishMessage(failure, 'Intenta de nuevo.');

export function AjustesDocumentos() {
  // The user's id keeps accounts on one device apart in the cache. It must come after
  // `DESIGN_KEY`, because a save updates the cache by that prefix.
  const queryKey = [...DESIGN_KEY, useAuth().user?.id];
  const { data, isPending, refetch } = useQuery({ queryKey, queryFn: documentos.ver });
  // Hooks must run before the early returns below, so the form starts from an empty object until
  // the design has arrived.
  const form = useForm({
    place: 'document design',
    title: TITLE,
    start: data ?? ({} as DisenoDocumentos),
    record: designRecord,
    // The form is part of its screen, so there is nothing to close after a save.
    onClose: () => undefined,
  });
  const sample = useJobs('sample document', TITLE);
  const saving = form.saving || sample.busy;

  if (isPending) return <Cargando />;
  // Only a failed first fetch ends here. If a later one fails, the earlier data remains and the
  // form stays open.
  if (!data) return <RetryText text="No se pudo cargar. Reintentar" onRetry={refetch} />;

  // The unsaved values. The cards mark the selection from these but the tick from `data`, so the
  // tick moves only once a save has succeeded.
  const { modelo, color, pie } = form.fields;
  // `then` runs only after a successful save. A failed one leaves the edits in the form.
  const save = async (then: () => unknown) => {
    if (!isColor(color)) return showAlert('Usa un color como #B38A45');
    const { saved } = await form.save(undefined, whyNot, NOT_DONE);
    if (saved) then();
  };
  const openSample = () => {
    // Only the design's name goes into this URL; the footer reaches the server through the save
    // before it. The names in `MODELOS` are plain letters and need no escaping.
    const preview = path`/taller/documentos/preview` + `?modelo=${modelo}`;
    void sample.run('open', () => abrirPdf(preview, `Modelo-${modelo}`), NOT_DONE, { whyNot });
  };
  const confirm = () => showAlert('Diseño guardado', 'Se aplicará a los PDF de tus cotizaciones.');

  return (
    <SavingContext value={saving}>
      <View style={styles.form}>
        <AppText kind="muted">
          Elige el diseño de tus cotizaciones y personalízalo con la identidad de tu negocio.
        </AppText>
        <View style={styles.cards} role="radiogroup" aria-label="Diseño">
          {MODELOS.map((one) => (
            <DesignCard
              key={one}
              modelo={one}
              color={color}
              chosen={one === modelo}
              stored={one === data.modelo}
              onPress={() => form.set('modelo', one)}
            />
          ))}
        </View>
        <Campo
          etiqueta="Pie de página"
          valor={pie ?? ''}
          onChange={(text) => form.set('pie', text)}
          multilinea
        />
        <View style={styles.actions}>
          <Button
            kind="secondary"
            title="Guardar y abrir PDF de muestra"
            onPress={() => void save(openSample)}
          />
          <Button title="Guardar diseño" busy={saving} onPress={() => void save(confirm)} />
        </View>
      </View>
    </SavingContext>
  );
}

const styles = {
  form: { gap: 20 },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  actions: { gap: 10 },
} as const;
