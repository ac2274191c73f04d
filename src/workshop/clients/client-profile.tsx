/*
 * Shows a client's profile and, over it, the quote or order that was tapped. The outer component
 * only keeps which document is open and hands the setter down as `onOpen`. The inner one starts
 * from the client it was given, reads the client, the quotes and the orders, and passes each
 * result to the part that shows it. New quotes and orders are started on other screens, which get
 * the client's id as a route parameter.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { lookAgain } from '@/core/api/news';
import { useBackAction } from '@/core/device/use-back-action';
import { useQuery } from '@/core/query/use-query';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { Recargar } from '@/core/ui/pull-refresh';
import { RetryText } from '@/core/ui/retry-text';
import { ScreenBar } from '@/core/ui/screen-bar';
import { PerfilDocumento, type Documento } from '@/workshop/documents/document-detail';
import { AvatarCliente } from '@/workshop/records/client-avatar';
import { ETIQUETA_ESTADO } from '@/workshop/records/labels';
import { dinero } from '@/workshop/records/money';
import { colorEstadoOrden } from '@/workshop/records/order-colors';
import { clientQuery, ordersOf, quotesOf } from '@/workshop/records/queries';
import type { Cliente } from '@/workshop/records/types';
import { WithDetail } from '@/workshop/ui/with-detail';

import { ClientDocuments } from './client-documents';
import { ContactCard } from './contact-card';

type Props = {
  /** The client's data from the list, shown until the client is fetched. */
  cliente: Cliente;
  onVolver: () => void;
  onEditar: (cliente: Cliente) => void;
};

/**
 * A client's profile, with contact details, quotes and orders. An opened quote or order covers it.
 */
export function PerfilCliente(props: Props) {
  // Null while the profile itself shows. Otherwise it holds the row as it was when tapped,
  // together with its kind; a later refetch of the lists doesn't change it here.
  const [document, setDocument] = useState<Documento | null>(null);
  return (
    <WithDetail
      detail={
        document && <PerfilDocumento documento={document} onVolver={() => setDocument(null)} />
      }
    >
      <Profile {...props} onOpen={setDocument} />
    </WithDetail>
  );
}

type ProfileProps = Props & { onOpen: (document: Documento) => void };

/**
 * The profile without the opened document. It reports a tapped quote or order through `onOpen`
 * with the `tipo` that tells the two apart, since the rows alone don't carry it.
 */
function Profile({ cliente, onVolver, onEditar, onOpen }: ProfileProps) {
  const { st } = useThemeStyles(styles);
  const { top, bottom } = useSafeAreaInsets();
  const router = useRouter();
  // Three separate reads, so that each part has its own loading and error state: if the orders
  // fail, the quotes still show.
  const read = useQuery(clientQuery(cliente.id));
  const quotes = useQuery(quotesOf(cliente.id));
  const orders = useQuery(ordersOf('cliente_id', cliente.id));
  // Gets the same callback as the button in the bar, so both ways back close the profile alike.
  useBackAction(onVolver);

  // The client passed in stands in until the fetch succeeds. After a failed refetch, `read.data`
  // still holds the last answer, which goes before `cliente`.
  const client = read.data ?? cliente;
  // Route parameters are texts, so the id 7 travels as '7'.
  const params = { nuevoClienteId: String(client.id) };
  // Editing is disabled until the client has been read without an error, because the form is
  // filled from the client handed to `onEditar`, and the one passed in may be out of date. A
  // status without an entry in `ETIQUETA_ESTADO` shows as the server's own word. The bottom inset
  // is added to the content and not to the screen, so the content scrolls to the lower edge and
  // still ends clear of it: an inset of 34 gives a padding of 58.
  return (
    <View style={[st.screen, { paddingTop: top }]}>
      <ScreenBar title="Cliente" onBack={onVolver}>
        <Button
          small
          kind="secondary"
          title="Editar"
          disabled={read.isPending || read.isError}
          onPress={() => onEditar(client)}
        />
      </ScreenBar>
      <ScrollView
        contentContainerStyle={[st.content, { paddingBottom: bottom + 24 }]}
        refreshControl={<Recargar />}
      >
        <View style={st.head}>
          <AvatarCliente nombre={client.nombre} size={80} />
          <AppText kind="pageTitle" style={st.centered}>
            {client.nombre}
          </AppText>
          {!!client.empresa && (
            <AppText kind="muted" style={st.centered}>
              {client.empresa}
            </AppText>
          )}
        </View>
        {read.isError && (
          <RetryText
            inLine
            text="No se pudo actualizar el perfil. Desliza para reintentar."
            onRetry={lookAgain}
          />
        )}
        <ContactCard client={client} />
        <ClientDocuments
          label="COTIZACIONES"
          action="+ Nueva cotización"
          onNew={() => router.push({ pathname: '/taller/cotizaciones', params })}
          read={quotes}
          empty="Todavía no tiene cotizaciones."
          lineOf={({ titulo, total, estado }) => ({
            title: titulo,
            detail: `${dinero(total)} · ${ETIQUETA_ESTADO[estado] ?? estado}`,
          })}
          onOpen={(dato) => onOpen({ tipo: 'cotizacion', dato })}
        />
        <ClientDocuments
          label="ÓRDENES"
          action="+ Nueva orden"
          onNew={() => router.push({ pathname: '/taller/trabajos', params })}
          read={orders}
          empty="Todavía no tiene órdenes."
          lineOf={({ titulo, precio, estado }) => ({
            title: titulo,
            detail: dinero(precio),
            chip: { text: ETIQUETA_ESTADO[estado] ?? estado, colors: colorEstadoOrden(estado) },
          })}
          onOpen={(dato) => onOpen({ tipo: 'orden', dato })}
        />
      </ScrollView>
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    screen: { flex: 1, backgroundColor: C.bg },
    content: { gap: 16, padding: 16 },
    head: { alignItems: 'center', gap: 6 },
    // Without a maximum width, a long word overflows the screen.
    centered: { maxWidth: '100%', textAlign: 'center' },
  }) as const;
