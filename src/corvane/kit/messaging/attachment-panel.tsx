/*
 * Draws the rows that `attachmentRows` builds from the options as a scrolling list on a glass
 * surface, and reports the key of a tapped row through `onSelect`. It keeps no state, so the rows
 * follow the props on each render.
 */
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { GlassSurface } from '@/corvane/kit/ui/glass-surface';
import { text } from '@/corvane/kit/ui/styles';

import { attachmentRows, type AttachmentKey, type AttachmentOptions } from './attachment-rows';

type Props = AttachmentOptions & {
  /**
   * Called only for rows that are enabled and have a key, so the handler never receives null.
   */
  onSelect: (key: AttachmentKey) => void;
  /**
   * Limits the scrolling list, not the surface around it. A shorter list takes only the height it
   * needs.
   */
  maxHeight?: number;
};

/**
 * A list of what the user can add to a conversation, such as photos or a new task. The screen
 * positions and closes the panel, and handles the selection.
 */
export function AttachmentPanel({ onSelect, maxHeight = 340, ...options }: Props) {
  // Rows are identified by label because the "Soon" rows all have a null key. With `handled`, a
  // tap on a row counts even while the keyboard is open, instead of just closing it.
  return (
    <GlassSurface style={styles.panel}>
      <ScrollView
        style={{ maxHeight }}
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
      >
        {attachmentRows(options).map(({ key, label, icon, color, disabled, note }, i) => (
          <Pressable
            key={label}
            role="button"
            disabled={disabled}
            style={({ pressed }) => [
              styles.row,
              i > 0 && styles.divided,
              pressed && styles.pressed,
              disabled && styles.off,
            ]}
            onPress={() => key && onSelect(key)}
          >
            <View style={[styles.badge, { backgroundColor: color }]}>
              <Icon name={icon} size={17} />
            </View>
            <Text style={[text.name, styles.label]} numberOfLines={1}>
              {label}
            </Text>
            {note && <Text style={text.small}>{note}</Text>}
          </Pressable>
        ))}
      </ScrollView>
    </GlassSurface>
  );
}

/**
 * The badge's radius of 16 is half its side of 32, which makes it a circle.
 */
const styles = StyleSheet.create({
  panel: {
    width: 264,
    borderRadius: 22,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 52,
    paddingVertical: spacing.sm,
    paddingHorizontal: 14,
  },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.border },
  pressed: { opacity: 0.5 },
  off: { opacity: 0.4 },
  badge: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
  },
  label: { flex: 1 },
});
