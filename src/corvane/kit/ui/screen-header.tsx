/*
 * Lays out a title between an optional back button and an optional slot for actions on the right.
 * The button appears if the router can go back or a fallback route is given. With neither, the
 * title moves to the left and grows, as on a first screen.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import { useRouter, type Href } from '@/corvane/kit/navigation/router';
import { useGoBack } from '@/corvane/kit/navigation/use-go-back';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import { uiStyles } from './styles';

/**
 * `right` may be left out, but its slot is still rendered and keeps its minimum width.
 */
type Props = {
  title: string;
  right?: ReactNode;
  /** The route that the back button opens if there is no previous screen. */
  fallbackHref?: Href;
};

/** The header of a detail or settings screen. List screens use `Header`. */
export function ScreenHeader({ title, right, fallbackHref }: Props) {
  // Not memoised by React Compiler: the result of `canGoBack()` can change without a change of
  // props or state.
  'use no memo';
  const router = useRouter();
  // Called on every render, even if no button is shown, because hooks can't be conditional. It
  // goes back if possible and otherwise opens the fallback.
  const goBack = useGoBack(fallbackHref);
  // Must agree with what `goBack` can do, or the button would lead nowhere. For example,
  // `canGoBack()` false with the fallback "/wallet" shows the button; without the fallback it is
  // hidden.
  const hasWayBack = router.canGoBack() || fallbackHref != null;

  return (
    <View style={styles.row}>
      {hasWayBack && (
        <View style={styles.slot}>
          <Pressable
            role="button"
            aria-label="Go back"
            hitSlop={10}
            style={({ pressed }) => [styles.back, pressed && uiStyles.pressed]}
            onPress={goBack}
          >
            <Icon name="chevron-back" size={26} color={colors.text} />
          </Pressable>
        </View>
      )}
      <Text
        style={[styles.title, !hasWayBack && styles.titleAlone]}
        role="heading"
        numberOfLines={1}
      >
        {title}
      </Text>
      <View style={[styles.slot, styles.right]}>{right}</View>
    </View>
  );
}

/**
 * Both side slots are at least 44 wide, which keeps the title near the centre. Content wider than
 * that on the right pushes it to the left.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    minHeight: 52,
    marginBottom: spacing.sm,
    paddingHorizontal: spacing.sm,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: 'rgba(255,255,255,0.06)',
    backgroundColor: colors.bg,
  },
  slot: { minWidth: 44 },
  right: { alignItems: 'flex-end', paddingRight: spacing.sm },
  back: { width: 44, height: 44, justifyContent: 'center' },
  title: {
    flex: 1,
    textAlign: 'center',
    fontFamily: fonts.semibold,
    fontSize: 16,
    lineHeight: 24,
    color: colors.text,
  },
  titleAlone: { marginLeft: spacing.sm, textAlign: 'left', fontSize: 20, lineHeight: 30 },
});
