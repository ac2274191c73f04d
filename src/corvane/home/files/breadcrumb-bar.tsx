/*
 * Draws the folder path as a row of links, starting with a fixed "Files" link to the top level.
 * Further links follow in the order of the array, so it must run from the outermost folder to the
 * innermost. Pressing a link passes a numeric folder id to the caller, which does the navigation.
 */
import { Fragment } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts } from '@/corvane/kit/theme/tokens';
import { ChipRow } from '@/corvane/kit/ui/chip-row';
import { uiStyles } from '@/corvane/kit/ui/styles';

import type { Breadcrumb } from './managed-files';

type Props = {
  breadcrumbs: Breadcrumb[];
  /** Opens a folder by its id. 0 is the top level. */
  onOpen: (folder: number) => void;
};

/** The path from the top level to the open folder, as a row of links. */
export function BreadcrumbBar({ breadcrumbs, onOpen }: Props) {
  // An id may arrive as text, so it is converted before onOpen: "7" opens folder 7. One that isn't
  // a number becomes NaN and falls back to 0, the top level.
  return (
    <ChipRow>
      <Pressable
        role="link"
        hitSlop={8}
        style={({ pressed }) => [styles.crumb, pressed && uiStyles.pressed]}
        onPress={() => onOpen(0)}
      >
        <Icon name="home-outline" size={15} color={colors.textSecondary} />
        <Text style={styles.name}>Files</Text>
      </Pressable>
      {breadcrumbs.map(({ id, name }) => (
        <Fragment key={id}>
          <Icon name="chevron-forward" size={14} color={colors.textMuted} />
          <Pressable
            role="link"
            hitSlop={8}
            style={({ pressed }) => [styles.crumb, pressed && uiStyles.pressed]}
            onPress={() => onOpen(Number(id) || 0)}
          >
            <Text style={styles.name} numberOfLines={1}>
              {name}
            </Text>
          </Pressable>
        </Fragment>
      ))}
    </ChipRow>
  );
}

/**
 * The width limit makes a long folder name end in an ellipsis, so that one folder can't fill the
 * row.
 */
const styles = StyleSheet.create({
  crumb: { flexDirection: 'row', alignItems: 'center', gap: 6, maxWidth: 200 },
  name: {
    flexShrink: 1,
    fontFamily: fonts.medium,
    fontSize: 13,
    lineHeight: 19,
    color: colors.textSecondary,
  },
});
