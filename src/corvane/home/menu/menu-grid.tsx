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

/**
 * Menu entries without a tile: the home screen itself, and settings, which have a link elsewhere.
 */
const NOT_ON_GRID = ['home', 'settings'];

/**
 * The menu's tiles, in the user's own order, without modules that the user may not see. Dropping a
 * tile on another swaps them. Disable scrolling around the grid while `draggingKey` is set.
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
  // Only the visible grid handles dropped tiles: the home screen stays mounted under the dashboard,
  // with a grid of its own.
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
      // An empty long-press handler, so that releasing a dragged tile doesn't count as a tap.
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
  // A smaller font, so that long labels fit on narrow phones.
  longLabel: { fontSize: 10 },
});
