import { LinearGradient } from 'expo-linear-gradient';
import type { StyleProp, ViewStyle } from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import { lighten } from '@/corvane/kit/theme/status-colors';
import { radius } from '@/corvane/kit/theme/tokens';

import type { MenuEntry } from './catalog';

type Props = { entry: MenuEntry; iconSize: number; style?: StyleProp<ViewStyle> };

/** The coloured icon of a menu tile, also shown under the finger while the tile is dragged. */
export function EntryIcon({ entry, iconSize, style }: Props) {
  return (
    <LinearGradient colors={[lighten(entry.color, 0.22), entry.color]} style={[square, style]}>
      <Icon name={entry.icon} size={iconSize} color="#FFFFFF" strokeWidth={2.2} />
    </LinearGradient>
  );
}

const square: ViewStyle = {
  width: 56,
  height: 56,
  borderRadius: radius.lg,
  alignItems: 'center',
  justifyContent: 'center',
};
