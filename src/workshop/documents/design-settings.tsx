import { useQueryClient } from '@tanstack/react-query';
import { View } from 'react-native';

import { spanishMessage } from '@/core/api/errors';
import { path } from '@/core/api/path';
import { showAlert } from '@/core/device/dialogs';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { useDraft } from '@/core/session/use-draft';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { RetryText } from '@/core/ui/retry-text';
import { SavingContext } from '@/core/ui/saving-context';
import { Cargando } from '@/core/ui/states';
import { Campo } from '@/core/ui/text-field';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { documentos } from './design-api';
import { DesignCard } from './design-card';
import { isColor, MODELOS, type DisenoDocumentos } from './designs';
import { abrirPdf } from './open-pdf';

const UNCHANGED: Partial<DisenoDocumentos> = {};

const tell = (failure: unknown) =>
  showAlert('No se pudo completar', spanishMessage(failure, 'Intenta de nuevo.'));

export function AjustesDocumentos() {
  const cache = useQueryClient();
  const queryKey = ['taller', 'documentos', useAuth().user?.id];
  const { data, isPending, refetch } = useQuery({ queryKey, queryFn: documentos.ver });
  const { draft: changes, setDraft, send } = useDraft('document design', UNCHANGED);
  const { busy: saving, run } = useOneAtATime();

  if (isPending) return <Cargando />;
  if (!data) return <RetryText text="No se pudo cargar. Reintentar" onRetry={refetch} />;

  const design = { ...data, ...changes };
  const change = (fields: Partial<DisenoDocumentos>) => setDraft((now) => ({ ...now, ...fields }));

  const save = async (then: (stored: DisenoDocumentos) => unknown) => {
    if (!isColor(design.color)) return showAlert('Usa un color como #B38A45');
    await run(async () => {
      const failure = await send(async () => {
        cache.setQueryData(queryKey, await documentos.guardar(design));
      });
      if (failure) return tell(failure);
      try {
        await then(design);
      } catch (reason) {
        tell(reason);
      }
    });
  };
  const openSample = ({ modelo }: DisenoDocumentos) =>
    abrirPdf(path`/taller/documentos/preview` + `?modelo=${modelo}`, `Modelo-${modelo}`);
  const confirm = () => showAlert('Diseño guardado', 'Se aplicará a los PDF de tus cotizaciones.');

  return (
    <SavingContext value={saving}>
      <View style={styles.form}>
        <AppText kind="muted">
          Elige el diseño de tus cotizaciones y personalízalo con la identidad de tu negocio.
        </AppText>
        <View style={styles.cards} role="radiogroup" aria-label="Diseño">
          {MODELOS.map((modelo) => (
            <DesignCard
              key={modelo}
              modelo={modelo}
              color={design.color}
              chosen={modelo === design.modelo}
              onPress={() => change({ modelo })}
            />
          ))}
        </View>
        <Campo
          etiqueta="Pie de página"
          valor={design.pie ?? ''}
          onChange={(pie) => change({ pie })}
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
