/*
 * Redirects to the user's own workshop as soon as its id is known, and otherwise shows a screen
 * that says why there is nothing to open.
 */
import { Redirect } from 'expo-router';

import { usePreferencias } from '@/core/preferences/use-preferences';
import { EmptyState } from '@/core/ui/empty-state';
import { Cargando, RetryMessage } from '@/core/ui/states';
import { PantallaTaller } from '@/core/ui/titled-screen';

import { useTallerPropio } from './own-workshop';

/** The tab that opens the user's own workshop. */
export function WorkshopTab() {
  const { t } = usePreferencias();
  const workshop = useTallerPropio();
  const id = workshop.data?.workstation_id;

  // An id wins over the loading state, so a refetch doesn't hide a known workshop. Without an id,
  // `undefined` data after loading means failure, and any other data means that there is no
  // workshop.
  if (id) return <Redirect href={{ pathname: '/negocio/[id]', params: { id } }} />;
  return (
    <PantallaTaller titulo={t('Mi taller', 'My workshop')} onVolverRuta="/">
      {workshop.isLoading ? (
        <Cargando />
      ) : workshop.data === undefined ? (
        <RetryMessage
          texto={t('No se pudo cargar tu taller.', 'Your workshop could not be loaded.')}
          button={t('Reintentar', 'Retry')}
          onRetry={workshop.refetch}
        />
      ) : (
        <EmptyState
          icon="hammer-outline"
          title={t('Todavía no tienes un taller.', 'You don’t have a workshop yet.')}
        />
      )}
    </PantallaTaller>
  );
}
