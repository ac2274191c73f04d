/*
 * Looks up the client by id and turns each state of that lookup into a line of text, so the card
 * keeps its place in the document whether or not there is a client to show.
 */
import { View } from 'react-native';

import { useQuery } from '@/core/query/use-query';
import { AppText } from '@/core/ui/app-text';
import { AvatarCliente } from '@/workshop/records/client-avatar';
import { clientQuery } from '@/workshop/records/queries';

import { DocumentCard } from './document-card';

/** The name and contact details of a document's client. Also says if the document has no client. */
export function ClientCard({ id }: { id: number | null | undefined }) {
  // Hooks can't be skipped, so a missing id becomes 0 in the query's key, and `enabled` keeps that
  // query from fetching.
  const { data: client, isError } = useQuery({ ...clientQuery(id ?? 0), enabled: id != null });
  // A loaded name comes before the error text, so a failed refetch doesn't hide a client that is
  // already known.
  const name =
    id == null
      ? 'Sin cliente'
      : (client?.nombre ?? (isError ? 'No se pudo cargar el cliente' : 'Cargando…'));
  // Empty details are filtered out below and leave no blank lines.
  const contact = client ? [client.empresa, client.email, client.telefono] : [];
  return (
    <DocumentCard label="CLIENTE">
      <View style={styles.client}>
        {client && <AvatarCliente nombre={client.nombre} size={48} />}
        <View style={styles.texts}>
          <AppText kind="strong">{name}</AppText>
          {contact.filter(Boolean).map((line, i) => (
            <AppText key={i} kind="detail" selectable>
              {line}
            </AppText>
          ))}
        </View>
      </View>
    </DocumentCard>
  );
}

const styles = {
  client: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
} as const;
