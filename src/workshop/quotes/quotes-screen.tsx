import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { useOpenedByRoute } from '@/core/navigation/use-opened-by-route';
import { AppText } from '@/core/ui/app-text';
import { Fila } from '@/core/ui/row';
import { PantallaTaller } from '@/core/ui/titled-screen';
import { PerfilDocumento } from '@/workshop/documents/document-detail';
import { RecordList } from '@/workshop/lists/record-list';
import { useListaTaller } from '@/workshop/lists/use-workshop-list';
import { askToDelete } from '@/workshop/records/ask-to-delete';
import { ETIQUETA_ESTADO } from '@/workshop/records/labels';
import { dinero } from '@/workshop/records/money';
import { refreshWorkshop } from '@/workshop/records/queries';
import { cotizaciones } from '@/workshop/records/resources';
import type { Cotizacion } from '@/workshop/records/types';
import { WithDetail } from '@/workshop/ui/with-detail';

import { QuoteEditor, type QuoteStart } from './quote-editor';
import { formOfQuote, newQuote } from './quote-form';
import { useQuoteActions } from './use-quote-actions';

/** The workshop's quotes. One that is opened lies over the list, as the editor does. */
export function Cotizaciones() {
  const cache = useQueryClient();
  const list = useListaTaller<Cotizacion>('cotizaciones');
  const actions = useQuoteActions();
  const [shown, setShown] = useState<Cotizacion | null>(null);
  const [editor, setEditor] = useState<(QuoteStart & { opened: number }) | null>(null);

  const edit = (start: QuoteStart) => {
    setShown(null);
    setEditor({ ...start, opened: Date.now() });
  };
  useOpenedByRoute('nuevoClienteId', (client) => edit({ form: newQuote(client) }));

  const remove = ({ id, titulo }: Cotizacion) =>
    askToDelete('Borrar cotización', titulo, async () => {
      await cotizaciones.borrar(id);
      await refreshWorkshop(cache);
    });

  return (
    <>
      <WithDetail
        detail={
          shown && (
            <PerfilDocumento
              documento={{ tipo: 'cotizacion', dato: shown }}
              onVolver={() => setShown(null)}
              onEditar={(quote) => quote.items && edit({ quote, form: formOfQuote(quote) })}
            />
          )
        }
      >
        <PantallaTaller titulo="Cotizaciones" onNuevo={() => edit({ form: newQuote() })}>
          {actions.preparing && (
            <AppText kind="muted" style={styles.preparing} accessibilityLiveRegion="polite">
              Preparando documento…
            </AppText>
          )}
          <RecordList
            list={list}
            empty="Todavía no hay cotizaciones."
            renderRow={(quote) => (
              <Fila
                titulo={quote.titulo}
                detalle={detailOf(quote)}
                derecha={dinero(quote.total)}
                etiqueta={ETIQUETA_ESTADO[quote.estado]}
                onPress={() => setShown(quote)}
                onLongPress={() => void remove(quote)}
              />
            )}
          />
        </PantallaTaller>
      </WithDetail>
      {editor && (
        <QuoteEditor
          key={editor.opened}
          start={editor}
          actions={actions}
          // A save that ends late closes only the editor that it came from.
          onClose={() => setEditor((now) => (now === editor ? null : now))}
        />
      )}
    </>
  );
}

const detailOf = ({ estado, items }: Cotizacion) =>
  estado === 'aceptada'
    ? 'Trabajo creado · Ver enlace y factura de anticipo'
    : `${items?.length ?? 0} trabajos`;

const styles = { preparing: { paddingHorizontal: 16, paddingBottom: 8 } } as const;
