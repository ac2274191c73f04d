import { Pressable, StyleSheet } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors } from '@/corvane/kit/theme/tokens';

import { uiStyles } from './styles';

type Props = { icon: IconName; label: string; onPress: () => void };

/** The one thing to begin from a list, over its lower corner. */
export const FloatingButton = ({ icon, label, onPress }: Props) => (
  <Pressable
    role="button"
    aria-label={label}
    style={({ pressed }) => [styles.button, pressed && uiStyles.pressed]}
    onPress={onPress}
  >
    <Icon name={icon} size={24} color={colors.onBrand} />
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 20,
    bottom: 28,
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: colors.brand,
  },
});
