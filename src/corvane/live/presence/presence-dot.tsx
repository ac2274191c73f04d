import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useActiveNow } from './use-active-now';

type Props = {
  personId: number | string;
  size?: number;
  /** The colour of the background behind the dot. */
  ringColor?: string;
  /** Positions the dot. */
  style?: StyleProp<ViewStyle>;
  /** Whether the server has already reported the person as online. */
  online?: boolean;
};

/** A green dot for a person who is active now; nothing otherwise. */
export function PresenceDot(props: Props) {
  const { personId, size = 12, ringColor = '#000000', style, online = false } = props;
  const isActive = useActiveNow(personId);
  if (!online && !isActive) return null;
  const look = {
    width: size,
    height: size,
    borderRadius: size / 2,
    borderWidth: Math.max(1, Math.round(size / 6)),
    borderColor: ringColor,
  };
  return <View aria-hidden style={[styles.dot, look, style]} />;
}

const styles = StyleSheet.create({ dot: { backgroundColor: '#34C759' } });
