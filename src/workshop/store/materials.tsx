/*
 * Shows a searchable, paged grid of products with category chips, and opens a sheet for the
 * product that is pressed. Search text, page, category and the query itself live in useCatalogue;
 * this component adds only the open product and the scroll position. Changing a filter or page
 * leaves the old rows dimmed until the new ones arrive.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { formatNumberAs } from '@/core/format/formatters';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { PageSteps } from '@/core/ui/page-steps';
import { RecycledList } from '@/core/ui/recycled-list';
import { RetryText } from '@/core/ui/retry-text';
import { SearchField } from '@/core/ui/search-field';
import { Cargando, Vacio } from '@/core/ui/states';

import { CategoryChips } from './category-chips';
import { ProductCard } from './product-card';
import { ProductSheet } from './product-sheet';
import type { Producto } from './types';
import { useCatalogue } from './use-catalogue';

/** The catalogue of the materials store. */
export function Materials() {
  const catalogue = useCatalogue();
  const { products, userId, search, page, category } = catalogue;
  // The placeholder flag marks rows that belong to the previous query. It dims the list, makes the
  // page steps busy and holds back the scroll to the top.
  const { data, isPlaceholderData: isOldPage, refetch } = products;
  const { bottom } = useSafeAreaInsets();
  // Holds the product itself, not its id, so a refetch doesn't update a sheet that is already
  // open.
  const [open, setOpen] = useState<Producto | null>(null);

  // Close the product's sheet if the user or the result of the price request changes: its price may
  // no longer be valid.
  const priced = `${userId} ${data?.price_lookup}`;
  // Setting state while rendering makes React render again before the children do, so the sheet
  // never shows the outdated price. The comparison stops this from looping. For user 5, the text
  // going from "5 failed" to "5 done" after a retry closes the sheet.
  const [shownPriced, setShownPriced] = useState(priced);
  if (priced !== shownPriced) {
    setShownPriced(priced);
    setOpen(null);
  }

  const list = useRef<FlashListRef<Producto>>(null);
  // Going from page 1 to 2 first runs this with the old rows, which stay where they are; it
  // scrolls once the new rows replace them. If the new page is there at once, the flag doesn't
  // change, and the page in the dependencies triggers the scroll. While no list is mounted, the
  // ref is null and nothing happens.
  useEffect(() => {
    if (!isOldPage) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [isOldPage, search, page, category]);

  // The retry text appears only when there is no data at all, so a failed refetch leaves the
  // loaded products on screen. A missing or unreadable total counts as 0, and a last page as 1.
  return (
    <View style={styles.section}>
      <View style={styles.search}>
        <SearchField
          label="Buscar materiales"
          placeholder="Busca vinil, tela, color, marca…"
          value={catalogue.typed}
          onChange={catalogue.type}
          onSubmit={catalogue.searchNow}
          style={styles.field}
        />
        <Button kind="quiet" title="Buscar" onPress={catalogue.searchNow} />
      </View>
      <CategoryChips chosen={category} onChoose={catalogue.choose} />
      {products.isLoading ? (
        <Cargando />
      ) : !data ? (
        <RetryText
          text="No pudimos cargar los productos. Toca para reintentar."
          onRetry={() => refetch()}
        />
      ) : (
        <RecycledList
          ref={list}
          data={data.data}
          numColumns={2}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => <ProductCard product={item} onOpen={setOpen} />}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
          maintainVisibleContentPosition={{ disabled: true }}
          style={isOldPage ? styles.old : undefined}
          contentContainerStyle={[styles.list, { paddingBottom: bottom + 16 }]}
          ListHeaderComponent={
            <View style={styles.head}>
              <AppText kind="detail" accessibilityLiveRegion="polite">
                {`${formatNumberAs(Number(data.total) || 0)} productos`}
              </AppText>
              {data.price_lookup === 'failed' && (
                <Button
                  kind="quiet"
                  icon="refresh"
                  title="No pudimos verificar los precios. Reintentar."
                  busy={products.isFetching}
                  onPress={() => void refetch()}
                />
              )}
            </View>
          }
          ListEmptyComponent={<Vacio texto="No hay productos con esos filtros." />}
          ListFooterComponent={
            <PageSteps
              page={page}
              lastPage={Number(data.last_page) || 1}
              busy={isOldPage}
              onPage={catalogue.goTo}
            />
          }
        />
      )}
      <ProductSheet product={open} onClose={() => setOpen(null)} />
    </View>
  );
}

const styles = {
  section: { flex: 1 },
  search: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  field: { flex: 1 },
  old: { opacity: 0.5 },
  list: { paddingHorizontal: 10 },
  head: { alignItems: 'flex-start', paddingHorizontal: 6, paddingBottom: 4 },
} as const;
