/*
 * Lists the quotes and decides what covers the list: the detail of the quote in `shown`, or the
 * editor started from `editor`. The button for a new quote, the route and the detail all open the
 * editor through `edit`. The actions that send a quote are held here rather than in the editor, so
 * they go on after it closes, and the list can show that a document is being prepared.
 */
import { useState } from 'react';

import { useOpenedByRoute } from '@/core/navigation/use-opened-by-route';
import { AppText } from '@/core/ui/app-text';
import { Fila } from '@/core/ui/row';
import { PantallaTaller } from '@/core/ui/titled-screen';
import { PerfilDocumento } from '@/workshop/documents/document-detail';
import { RecordList } from '@/workshop/lists/record-list';
import { ETIQUETA_ESTADO } from '@/workshop/records/labels';
import { dinero } from '@/workshop/records/money';
import { cotizaciones } from '@/workshop/records/resources';
import type { Cotizacion } from '@/workshop/records/types';
import { useDeletion } from '@/workshop/records/use-deletion';
import { WithDetail } from '@/workshop/ui/with-detail';

import { QuoteEditor, type QuoteStart } from './quote-editor';
import { formOfQuote, newQuote } from './quote-form';
import { useQuoteActions } from './use-quote-actions';

/** The list of the workshop's quotes. An opened quote covers the list, and so does the editor. */
export function Cotizaciones() {
  const actions = useQuoteActions();
  const [shown, setShown] = useState<Cotizacion | null>(null);
  // Each opening makes a new object here, and `onClose` compares by identity to tell one editor
  // from the next.
  const [editor, setEditor] = useState<(QuoteStart & { opened: number }) | null>(null);

  const edit = (start: QuoteStart) => {
    // Closes the detail, so that the list is what appears once the editor is gone.
    setShown(null);
    // The time becomes the editor's `key`. A new key remounts it, so its form begins with the new
    // `start` instead of keeping the fields of the previous quote.
    setEditor({ ...start, opened: Date.now() });
  };
  // The value from the route becomes the `cliente_id` of an otherwise blank quote.
  useOpenedByRoute('nuevoClienteId', (client) => edit({ form: newQuote(client) }));

  const deletion = useDeletion('Borrar cotización');
  const remove = ({ id, titulo }: Cotizacion) =>
    void deletion.ask(id, titulo, () => cotizaciones.borrar(id));

  // The detail opens the editor only if the quote has `items`, since `formOfQuote` would turn
  // missing ones into a single blank line. An empty array still passes.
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
          <RecordList<Cotizacion>
            resource="cotizaciones"
            deletion={deletion}
            empty="Todavía no hay cotizaciones."
            renderRow={(quote) => (
              <Fila
                titulo={quote.titulo}
                detalle={detailOf(quote)}
                derecha={dinero(quote.total)}
                etiqueta={ETIQUETA_ESTADO[quote.estado]}
                onPress={() => setShown(quote)}
                onLongPress={() => remove(quote)}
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
          // Close only this editor: the user may have opened another one before its save has ended.
          onClose={() => setEditor((now) => (now === editor ? null : now))}
        />
      )}
    </>
  );
}

/**
 * An accepted quote shows what came of it instead of its number of lines. Missing `items` count as
 * 0.
 */
const detailOf = ({ estado, items }: Cotizacion) =>
  estado === 'aceptada'
    ? 'Trabajo creado · Ver enlace y factura de anticipo'
    : `${items?.length ?? 0} trabajos`;

const styles = { preparing: { paddingHorizontal: 16, paddingBottom: 8 } } as const;
