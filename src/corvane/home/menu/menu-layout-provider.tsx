import { createContext, use, useEffect, useMemo, useState, type PropsWithChildren } from 'react';

import { getPref, setPref } from '@/core/api/storage';

import { entryByKey, type MenuEntry } from './catalog';
import { DEFAULT_ORDER, normalize, parseOrder } from './menu-order';

const KEY = 'menu_layout_v2';

type MenuLayout = {
  order: string[];
  entries: MenuEntry[];
  setOrder: (keys: string[]) => void;
};

const MenuLayoutContext = createContext<MenuLayout | null>(null);

export function useMenuLayout(): MenuLayout {
  const layout = use(MenuLayoutContext);
  if (!layout) throw new Error('useMenuLayout must be used within MenuLayoutProvider');
  return layout;
}

/**
 * Provides the order of the menu's tiles. It is stored on the device, and shared by all of its
 * users.
 */
export function MenuLayoutProvider({ children }: PropsWithChildren) {
  const [order, show] = useState(DEFAULT_ORDER);

  useEffect(() => {
    getPref(KEY)
      .then((stored) => {
        const known = parseOrder(stored);
        // Ignores the stored order if the user has moved a tile while it was loading.
        if (known) show((shown) => (shown === DEFAULT_ORDER ? known : shown));
      })
      .catch(() => undefined);
  }, []);

  const layout = useMemo(
    () => ({
      order,
      entries: order.map((key) => entryByKey(key)!),
      setOrder: (keys: string[]) => {
        const next = normalize(keys);
        show(next);
        // If storing fails, the new order still applies until the user leaves the business area.
        setPref(KEY, JSON.stringify(next)).catch(() => undefined);
      },
    }),
    [order],
  );
  return <MenuLayoutContext value={layout}>{children}</MenuLayoutContext>;
}
