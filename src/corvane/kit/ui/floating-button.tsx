import { Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';

import { uiStyles } from './styles';

type Props = { icon: IconName; label: string; onPress: () => void };

/**
 * A round button over the bottom corner of a list, for its main action, such as adding a record.
 */
export function FloatingButton({ icon, label, onPress }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Pressable
      role="button"
      aria-label={label}
      style={({ pressed }) => [
        styles.button,
        { bottom: Math.max(28, bottom + spacing.md) },
        pressed && uiStyles.pressed,
      ]}
      onPress={onPress}
    >
      <Icon name={icon} size={24} color={colors.onBrand} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 20,
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: colors.brand,
  },
});
