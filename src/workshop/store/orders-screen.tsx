/*
 * Shows the signed-in user's store orders in a list that grows page by page. The outer component
 * reads the user's id from the session and mounts the list only if there is one, so the query
 * never runs without a user. The inner one runs the query and chooses between a spinner, a retry
 * text and the cards. Pressing a card opens that order's own route with its id.
 */
import { useRouter } from 'expo-router';
import { FlatList } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useInfiniteQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { Button } from '@/core/ui/button';
import { Recargar } from '@/core/ui/pull-refresh';
import { RetryText } from '@/core/ui/retry-text';
import { Cargando, Vacio } from '@/core/ui/states';
import { PantallaTaller } from '@/core/ui/titled-screen';

import { loadOrders } from './api';
import { OrderCard } from './order-card';

/** What the member has ordered in the materials store. */
export function PedidosTienda() {
  const userId = useAuth().user?.id;
  return (
    <PantallaTaller titulo="Mis pedidos" onVolverRuta="/taller/tienda">
      {userId ? (
        <Orders userId={userId} />
      ) : (
        <Vacio texto="Inicia sesión para consultar tus pedidos." />
      )}
    </PantallaTaller>
  );
}

/**
 * The id isn't sent with the request. It is part of the query key, so that the cached orders of
 * one user aren't shown to the next.
 */
function Orders({ userId }: { userId: number }) {
  const router = useRouter();
  const { bottom } = useSafeAreaInsets();
  const orders = useInfiniteQuery({
    queryKey: ['tienda', 'pedidos', userId],
    queryFn: ({ pageParam }) => loadOrders(pageParam),
    initialPageParam: 1,
    // On page 1 of 3 this gives 2. On page 3 of 3 it gives undefined, so `hasNextPage` is false
    // and the button below the list disappears.
    getNextPageParam: ({ current_page, last_page }) =>
      current_page < last_page ? current_page + 1 : undefined,
  });
  const { refetch, isFetchingNextPage: isLoadingMore } = orders;
  const failure = (
    <RetryText
      text="No pudimos cargar tus pedidos. Toca para reintentar."
      onRetry={() => refetch()}
    />
  );
  if (orders.isLoading) return <Cargando />;
  // A failed refetch keeps the pages loaded before, so the text replaces the list only if there is
  // nothing to show. Otherwise it appears above the orders.
  if (!orders.data) return failure;

  return (
    <FlatList
      data={orders.data.pages.flatMap(({ data }) => data)}
      // The index keeps the keys unique: if an order is added while the pages load, another one
      // moves to the next page and is loaded twice.
      keyExtractor={({ id }, i) => `${id} ${i}`}
      renderItem={({ item }) => (
        <OrderCard
          order={item}
          onOpen={() => router.push({ pathname: '/taller/pedido/[id]', params: { id: item.id } })}
        />
      )}
      refreshControl={<Recargar actualizar={() => refetch()} />}
      contentContainerStyle={[styles.list, { paddingBottom: bottom + 16 }]}
      ListHeaderComponent={orders.isRefetchError ? failure : null}
      ListEmptyComponent={<Vacio texto="Todavía no tienes pedidos." />}
      ListFooterComponent={
        orders.hasNextPage ? (
          <Button
            kind="quiet"
            title={
              isLoadingMore
                ? 'Cargando…'
                : orders.isFetchNextPageError
                  ? 'No se pudo cargar. Reintentar'
                  : 'Ver más pedidos'
            }
            disabled={isLoadingMore}
            onPress={() => void orders.fetchNextPage()}
          />
        ) : null
      }
    />
  );
}

const styles = { list: { gap: 12, paddingHorizontal: 16, paddingTop: 4 } } as const;
