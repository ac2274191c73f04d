import { StyleSheet, Text, View } from 'react-native';

import { statusStyle } from '@/corvane/kit/theme/status-colors';
import { fonts } from '@/corvane/kit/theme/tokens';

import { displayText, type DisplayValue } from './display-text';
import { uiStyles } from './styles';

/**
 * `color` is a colour that the record defines. If it isn't a valid hex colour, the badge has the
 * usual colour of the status.
 */
type Props = { status: DisplayValue; color?: string | null };

export function StatusBadge({ status, color }: Props) {
  const text = displayText(status);
  if (!text) return null;
  const { fg, bg, border } = statusStyle(text, color);
  return (
    <View style={uiStyles.asWideAsText}>
      <View style={[styles.badge, { backgroundColor: bg, borderColor: border }]}>
        <Text style={[styles.text, { color: fg }]} numberOfLines={1}>
          {text}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    flexShrink: 1,
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 999,
    borderWidth: 1,
  },
  text: { fontFamily: fonts.medium, fontSize: 11, lineHeight: 16, textTransform: 'capitalize' },
});
