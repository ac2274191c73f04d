import { useCallback, useEffect, useRef, useState } from 'react';

import type { EstimateItem } from './item';
import { loadEstimateItems, readTempItems, removeTempItem } from './temp-items';

/**
 * The cart's lines, for a screen that builds a document of them. Of several readings the one that was
 * begun last counts. Its functions stay the same ones as long as the screen is there.
 */
export function useTempItems() {
  const [cart, setCart] = useState({
    items: [] as EstimateItem[],
    /** Until the first reading has ended. */
    loading: true,
    /** Why the last reading failed: `items` are those of an earlier one then. */
    error: null as string | null,
  });
  const begun = useRef(0);

  /** Resolves to the lines, or to null when they can't be read. */
  const reload = useCallback(async (): Promise<EstimateItem[] | null> => {
    const number = ++begun.current;
    const reading = await readTempItems();
    const isNewest = number === begun.current;
    if (isNewest) setCart((now) => ({ ...now, error: null, ...reading, loading: false }));
    return 'items' in reading ? reading.items : null;
  }, []);

  const remove = useCallback(
    async (id: EstimateItem['id']) => {
      await removeTempItem(id);
      await reload();
    },
    [reload],
  );

  /** Resolves to the lines of the estimate, as `reload` does. */
  const loadToTemp = useCallback(
    async (estimateId: number | string) => {
      await loadEstimateItems(estimateId);
      return reload();
    },
    [reload],
  );

  useEffect(() => {
    void reload();
  }, [reload]);

  return { ...cart, reload, remove, loadToTemp };
}
