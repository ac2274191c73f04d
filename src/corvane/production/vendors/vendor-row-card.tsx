import { StyleSheet, Text, View } from 'react-native';

import { formatPhoneDisplay } from '@/corvane/kit/format/phone-numbers';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { text } from '@/corvane/kit/ui/styles';

import type { Vendor } from './vendor';
import { contactLine, vendorInitials } from './vendor-texts';

type Props = { vendor: Vendor; onPress: () => void; onLongPress: () => void };

export function VendorRowCard({ vendor, ...press }: Props) {
  const { id, name, phone, email, city } = vendor;
  return (
    <ListCard {...press} label={`Open ${name || 'vendor'}`}>
      <Avatar name={vendorInitials(vendor)} size={40} />
      <View style={styles.texts}>
        <Text style={text.name} numberOfLines={1}>
          {name || `Vendor #${id}`}
        </Text>
        <View style={styles.reach}>
          <Text style={[email || city ? text.detail : text.muted, styles.line]} numberOfLines={1}>
            {contactLine(vendor)}
          </Text>
          {!!phone && <Text style={text.small}>{formatPhoneDisplay(phone)}</Text>}
        </View>
      </View>
    </ListCard>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, minWidth: 0 },
  // Wraps, so that the phone number gets its own line below a long email address.
  reach: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm },
  line: { flexGrow: 1 },
});
