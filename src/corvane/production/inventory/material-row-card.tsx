/*
 * Shows a material as a pressable row in a list, with its picture, name and stock on the left and
 * its price and status at the end. The texts for stock, status and price come from shared
 * formatters, so a change of wording belongs there.
 */
import { StyleSheet, Text, View } from 'react-native';

import { formatMoney } from '@/corvane/kit/format/money';
import { radius, spacing } from '@/corvane/kit/theme/tokens';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { StatusBadge } from '@/corvane/kit/ui/status-badge';
import { text } from '@/corvane/kit/ui/styles';
import { statusText } from '@/corvane/production/supplies/supply';

import { stockText, type Material } from './material';
import { MaterialPicture } from './material-picture';

type Props = { material: Material; onPress: () => void; onLongPress: () => void };

/**
 * Everything apart from `material` is gathered in `press` and spread onto the ListCard, which is
 * how both press handlers reach it.
 */
export function MaterialRowCard({ material, ...press }: Props) {
  // The fallbacks use `||`, so an empty string counts as missing: a material with the id 12 and no
  // color is titled "Item #12", and `image_path` is used if `image_url` is empty.
  const { id, color, image_url, image_path, price_per_unit } = material;
  return (
    <ListCard {...press} label={`Open ${color || 'material'}`}>
      <MaterialPicture
        address={image_url || image_path}
        icon="cube-outline"
        iconSize={20}
        style={styles.picture}
      />
      <View style={styles.texts}>
        <Text style={text.name} numberOfLines={1}>
          {color || `Item #${id}`}
        </Text>
        <Text style={text.muted} numberOfLines={1}>
          Stock: {stockText(material)}
        </Text>
      </View>
      <View style={styles.end}>
        <Text style={text.smallName}>{formatMoney(price_per_unit)}</Text>
        <StatusBadge status={statusText(material)} />
      </View>
    </ListCard>
  );
}

/**
 * `minWidth: 0` lets the middle column shrink below the width of its text, so a long name is cut
 * short instead of pushing the price and badge out of the row.
 */
const styles = StyleSheet.create({
  picture: { width: 44, height: 44, borderRadius: radius.sm },
  texts: { flex: 1, minWidth: 0 },
  end: { alignItems: 'flex-end', gap: spacing.xs },
});
