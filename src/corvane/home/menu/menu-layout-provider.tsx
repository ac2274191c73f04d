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

/** The order of the menu's tiles, one for everybody who uses this device. */
export function MenuLayoutProvider({ children }: PropsWithChildren) {
  const [order, show] = useState(DEFAULT_ORDER);

  useEffect(() => {
    getPref(KEY)
      .then((stored) => {
        const known = parseOrder(stored);
        // What the user has moved meanwhile is newer.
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
        // An order that can't be stored still holds until the area is left.
        setPref(KEY, JSON.stringify(next)).catch(() => undefined);
      },
    }),
    [order],
  );
  return <MenuLayoutContext value={layout}>{children}</MenuLayoutContext>;
}
