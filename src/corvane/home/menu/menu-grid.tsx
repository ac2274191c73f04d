import { useEffect, useEffectEvent, useRef } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { useInFront } from '@/core/navigation/use-in-front';
import { useRouter } from '@/corvane/kit/navigation/router';
import { useModulePermissions } from '@/corvane/kit/session/module-permissions';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import type { MenuEntry } from './catalog';
import { cellAt, COLUMNS } from './cell-at';
import { DraggableMenu } from './draggable-menu';
import { EntryIcon } from './entry-icon';
import { useMenuDrag } from './menu-drag-provider';
import { useMenuLayout } from './menu-layout-provider';

/** Entries without a tile: the home screen itself, and settings, which it links to elsewhere. */
const NOT_ON_GRID = ['home', 'settings'];

/**
 * The tiles of the modules that the user may see, in the user's own order. A tile dropped on
 * another changes places with it. What holds the grid must not scroll meanwhile (`draggingKey`).
 */
export function MenuGrid() {
  const { order, entries } = useMenuLayout();
  const { registerResolver } = useMenuDrag();
  const { canView } = useModulePermissions();
  const grid = useRef<View>(null);
  const tiles = entries.filter(({ key, slug }) => !NOT_ON_GRID.includes(key) && canView(slug));

  const placeAt = useEffectEvent((x: number, y: number) => {
    const cell = grid.current && cellAt(x, y, grid.current.getBoundingClientRect(), tiles.length);
    return cell === null ? null : order.indexOf(tiles[cell]!.key);
  });
  // Only the grid in front registers: the home screen stays mounted under the dashboard, with its
  // own grid.
  const inFront = useInFront();
  useEffect(
    () => (inFront ? registerResolver((x, y) => placeAt(x, y)) : undefined),
    [inFront, registerResolver],
  );

  return (
    <View ref={grid} style={st.grid}>
      {tiles.map((entry) => (
        <DraggableMenu key={entry.key} entryKey={entry.key} locked={entry.locked} style={st.cell}>
          <Tile entry={entry} />
        </DraggableMenu>
      ))}
    </View>
  );
}

function Tile({ entry }: { entry: MenuEntry }) {
  const router = useRouter();
  return (
    <Pressable
      role="link"
      onPress={() => router.push(entry.route)}
      // Held, a tile is being moved: letting it go must not open it.
      onLongPress={() => undefined}
      delayLongPress={300}
      style={({ pressed }) => [st.tile, pressed && st.pressed]}
    >
      <EntryIcon entry={entry} iconSize={22} />
      <Text style={[st.label, entry.label.length > 13 && st.longLabel]} numberOfLines={1}>
        {entry.label}
      </Text>
    </Pressable>
  );
}

const st = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: `${100 / COLUMNS}%` },
  tile: { alignItems: 'center', gap: spacing.sm, paddingVertical: spacing.sm },
  pressed: { opacity: 0.85, transform: [{ scale: 0.97 }] },
  label: {
    maxWidth: '100%',
    fontFamily: fonts.medium,
    fontSize: 11,
    lineHeight: 16,
    letterSpacing: -0.3,
    color: colors.textSecondary,
  },
  // Whole even in the cells of a narrow phone.
  longLabel: { fontSize: 10 },
});
