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
    /** False while the cart is read again, and after that failed: it may hold other lines by now. */
    isCurrent: false,
  });
  const [removing, setRemoving] = useState(false);
  const begun = useRef(0);

  const read = useCallback(async (): Promise<EstimateItem[] | null> => {
    const number = ++begun.current;
    const reading = await readTempItems();
    const isRead = 'items' in reading;
    if (number === begun.current) {
      setCart((now) => ({ ...now, error: null, ...reading, loading: false, isCurrent: isRead }));
    }
    return isRead ? reading.items : null;
  }, []);

  /** Resolves to the lines, or to null when they can't be read. */
  const reload = useCallback(() => {
    setCart((now) => ({ ...now, isCurrent: false }));
    return read();
  }, [read]);

  const remove = useCallback(
    async (id: EstimateItem['id']) => {
      setRemoving(true);
      await removeTempItem(id)
        .then(reload)
        .finally(() => setRemoving(false));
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
    void read();
  }, [read]);

  return { ...cart, removing, reload, remove, loadToTemp };
}
