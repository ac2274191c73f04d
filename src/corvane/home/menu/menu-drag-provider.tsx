import {
  createContext,
  use,
  useEffect,
  useMemo,
  useRef,
  useState,
  type PropsWithChildren,
} from 'react';
import { StyleSheet, Text } from 'react-native';

import { Carried, useFinger, type Finger } from '@/corvane/kit/drag/finger';
import { colors, fonts } from '@/corvane/kit/theme/tokens';

import { entryByKey, type MenuEntry } from './catalog';
import { EntryIcon } from './entry-icon';
import { useMenuLayout } from './menu-layout-provider';
import { swapWith } from './menu-order';

/** Finds the tile at a point of the window. Returns its index in the whole menu order. */
type TileResolver = (x: number, y: number) => number | null;

type MenuDrag = {
  finger: Finger;
  begin: (key: string) => void;
  /** Drops the tile at this point of the window. */
  end: (x: number, y: number) => void;
  /** Cancels the drag, so that the tile stays in its place. */
  cancel: () => void;
  /** Registers how to find a tile in the visible menu. Returns the function that unregisters it. */
  registerResolver: (resolver: TileResolver) => () => void;
  draggingKey: string | null;
};

const MenuDragContext = createContext<MenuDrag | null>(null);

export function useMenuDrag(): MenuDrag {
  const drag = use(MenuDragContext);
  if (!drag) throw new Error('useMenuDrag must be used within MenuDragProvider');
  return drag;
}

/** Handles dragging a menu tile: dropped on another tile, the two swap places. */
export function MenuDragProvider({ children }: PropsWithChildren) {
  const layout = useMenuLayout();
  const latestLayout = useRef(layout);
  const resolver = useRef<TileResolver>(null);
  const dragged = useRef<string | null>(null);
  const [draggingKey, setDraggingKey] = useState<string | null>(null);
  const finger = useFinger();

  useEffect(() => {
    latestLayout.current = layout;
  }, [layout]);

  const machine = useMemo(() => {
    const hold = (key: string | null) => {
      dragged.current = key;
      setDraggingKey(key);
    };
    return {
      begin: hold,
      cancel: () => hold(null),
      end: (x: number, y: number) => {
        const key = dragged.current;
        if (key === null) return;
        hold(null);
        const target = resolver.current?.(x, y) ?? null;
        if (target === null) return;
        const { order, setOrder } = latestLayout.current;
        const next = swapWith(order, key, target);
        if (next !== order) setOrder(next);
      },
      registerResolver: (inFront: TileResolver) => {
        resolver.current = inFront;
        return () => {
          if (resolver.current === inFront) resolver.current = null;
        };
      },
    };
  }, []);

  const drag = useMemo(() => ({ ...machine, finger, draggingKey }), [machine, finger, draggingKey]);
  const entry = draggingKey === null ? undefined : entryByKey(draggingKey);
  return (
    <MenuDragContext value={drag}>
      {children}
      {entry && <DragImage entry={entry} finger={finger} />}
    </MenuDragContext>
  );
}

function DragImage({ entry, finger }: { entry: MenuEntry; finger: Finger }) {
  return (
    <Carried finger={finger} style={st.image}>
      <EntryIcon entry={entry} iconSize={26} style={st.lifted} />
      <Text style={st.label} numberOfLines={1}>
        {entry.label}
      </Text>
    </Carried>
  );
}

const st = StyleSheet.create({
  // Centres the dragged tile under the finger.
  image: {
    top: -28,
    left: -28,
    zIndex: 1000,
    width: 56,
    gap: 4,
    alignItems: 'center',
  },
  lifted: { boxShadow: '0 8px 16px rgba(0,0,0,0.5)' },
  // The label is wider than the tile, so that it isn't cut off.
  label: {
    width: 104,
    maxWidth: 104,
    textAlign: 'center',
    fontFamily: fonts.medium,
    fontSize: 11,
    lineHeight: 16,
    color: colors.text,
  },
});
