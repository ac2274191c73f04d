/*
 * Shows the state of a domain order, its verification and the mailbox that comes with it. The
 * component fetches nothing: `order` and `reading` come from the caller, and the update button
 * asks for fresh data through `lookAgain`. The order's `status` selects the chip's text, the note
 * about a registration that failed, and what is said about the mailbox.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { lookAgain } from '@/core/api/news';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { Card } from '@/core/ui/card';
import { Chip } from '@/core/ui/chip';
import type { PedidoDominio } from '@/workshop/mail/types';

import { DomainVerification } from './domain-verification';
import { domainStatus } from './status';

type Props = {
  order: PedidoDominio;
  /**
   * Changes only the label of the update button, which can still be pressed meanwhile.
   */
  reading: boolean;
  /**
   * Without it, the button to continue is left out.
   */
  onContinue?: () => void;
};

/** The workshop's domain, with the progress of its registration. */
export function CurrentOrder({ order, reading, onContinue }: Props) {
  const router = useRouter();
  const mailbox = `admin@${order.domain}`;
  // Decides between the two texts about the mailbox and whether Inbox can be opened. Any other
  // status, a failed registration included, gets the text that the mailbox is still to be created.
  const isActive = order.status === 'active';

  // No timer runs here, so the 15 seconds named in the note below depend on how often the caller
  // refetches. Change both together.
  return (
    <View style={styles.column}>
      <View style={styles.domain}>
        <AppText kind="muted">Dominio de tu negocio</AppText>
        <AppText kind="title" selectable>
          {order.domain}
        </AppText>
        <Chip text={domainStatus(order.status)} />
      </View>
      <DomainVerification order={order} />
      {order.status === 'registration_review' && (
        <AppText>
          No se pudo completar el registro. Tu dominio elegido sigue guardado; actualizar esta
          pantalla no reinicia el pedido.
        </AppText>
      )}
      <Card>
        <AppText>
          {isActive
            ? `Tu buzón ${mailbox} está listo en Inbox y disponible para las facturas de tu negocio.`
            : `Tu buzón ${mailbox} se crea automáticamente cuando el dominio termine de activarse. Aparecerá en Inbox y se usará para las facturas del negocio.`}
        </AppText>
        {isActive && (
          <Button
            kind="secondary"
            title="Abrir Inbox →"
            onPress={() => router.push('/taller/correo')}
          />
        )}
        <AppText kind="detail">Cada negocio puede tener un solo dominio.</AppText>
      </Card>
      <View style={styles.update}>
        <Button
          kind="quiet"
          title={reading ? 'Actualizando…' : 'Actualizar estado'}
          onPress={() => void lookAgain()}
        />
        <AppText kind="detail" style={styles.note}>
          El estado se actualiza automáticamente cada 15 segundos.
        </AppText>
      </View>
      {onContinue && <Button title="Continuar a mi negocio →" onPress={onContinue} />}
    </View>
  );
}

const styles = {
  column: { gap: 20 },
  domain: { gap: 6 },
  update: { alignItems: 'center' },
  note: { textAlign: 'center' },
} as const;
