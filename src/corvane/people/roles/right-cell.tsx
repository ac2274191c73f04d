/*
 * Draws one permission as a small square that can be tapped, or as a spinner while it is being
 * saved. It holds no state: the parent says whether the right is granted and handles the tap.
 */
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import { colors } from '@/corvane/kit/theme/tokens';
import { uiStyles } from '@/corvane/kit/ui/styles';

import type { Right } from './role';

/**
 * Shared with the table's head, whose columns must be as wide as the cells under them.
 */
export const CELL_WIDTH = 44;

/**
 * Spoken names for screen readers, since a single letter says little: a cell might be read as
 * "Orders: create". The Record type makes a new right fail to compile until it has a name here.
 */
const NAMES: Record<Right, string> = { c: 'create', r: 'read', u: 'update', d: 'delete' };

type Props = {
  module: string;
  right: Right;
  granted: boolean;
  /** Whether this permission is being saved. */
  busy: boolean;
  /** Called on a tap. Omit for a read-only cell. */
  onToggle?: () => void;
};

/**
 * A checkbox for one permission in one module. Only this cell is disabled while it is being saved.
 */
export function RightCell({ module, right, granted, busy, onToggle }: Props) {
  // The check mark needs both a granted right and a tap handler. A granted right in a read-only
  // cell is just a filled square, and one that isn't granted is an empty square with a fainter
  // border.
  return (
    <Pressable
      role="checkbox"
      aria-label={`${module}: ${NAMES[right]}`}
      aria-checked={granted}
      aria-busy={busy}
      disabled={busy || !onToggle}
      style={({ pressed }) => [styles.cell, pressed && uiStyles.pressed]}
      onPress={onToggle}
    >
      {busy ? (
        <ActivityIndicator size="small" color={colors.brand} />
      ) : (
        <View style={[styles.square, granted && styles.granted, onToggle && styles.editable]}>
          {granted && onToggle && <Icon name="checkmark" size={14} color={colors.onBrand} />}
        </View>
      )}
    </Pressable>
  );
}

/**
 * The cell is larger than the 22-point square inside it, so a tap beside the square still counts.
 * The granted style changes only the fill and the editable style only the border, so the two can
 * be combined freely.
 */
const styles = StyleSheet.create({
  cell: { width: CELL_WIDTH, height: 44, alignItems: 'center', justifyContent: 'center' },
  square: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface3,
  },
  granted: { backgroundColor: colors.brand },
  editable: { borderColor: colors.borderStrong },
});
