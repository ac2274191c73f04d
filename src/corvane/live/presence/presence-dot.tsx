import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useActiveNow } from './use-active-now';

type Props = {
  personId: number | string;
  size?: number;
  /** The colour of what it lies on. */
  ringColor?: string;
  /** Says where it stands. */
  style?: StyleProp<ViewStyle>;
  /** The server has said already that the person is there. */
  online?: boolean;
};

/** The green dot of somebody who is there now; nothing for anybody else. */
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
