/*
 * Draws a chevron that runs the handler from `useGoBack`, to which it hands `fallback`, by default
 * the root route.
 */
import { Pressable, StyleSheet } from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import type { Href } from '@/corvane/kit/navigation/router';
import { useGoBack } from '@/corvane/kit/navigation/use-go-back';
import { colors } from '@/corvane/kit/theme/tokens';

import { uiStyles } from './styles';

export function BackButton({ fallback = '/' }: { fallback?: Href }) {
  const goBack = useGoBack(fallback);
  return (
    <Pressable
      role="button"
      aria-label="Go back"
      hitSlop={12}
      style={({ pressed }) => [styles.button, pressed && uiStyles.pressed]}
      onPress={goBack}
    >
      <Icon name="chevron-back" size={26} color={colors.text} />
    </Pressable>
  );
}

/**
 * The `hitSlop` of 12 on each side extends the touch area from 36 × 44 to 60 × 68.
 */
const styles = StyleSheet.create({
  button: { width: 36, height: 44, justifyContent: 'center' },
});
