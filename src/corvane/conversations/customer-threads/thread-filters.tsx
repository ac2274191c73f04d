import { StyleSheet, View } from 'react-native';

import { colors } from '@/corvane/kit/theme/tokens';
import { Chip } from '@/corvane/kit/ui/chip';
import { ChipRow } from '@/corvane/kit/ui/chip-row';

const CHANNELS = [
  { key: '', label: 'All' },
  { key: 'sms', label: 'SMS' },
  { key: 'call', label: 'Calls' },
  { key: 'email', label: 'Email' },
  { key: 'facebook', label: 'Facebook' },
  { key: 'instagram', label: 'Instagram' },
  { key: 'tiktok', label: 'TikTok' },
];

const STATUSES = [
  { key: 'unread', label: 'Unread' },
  { key: 'read', label: 'Read' },
];

type Props = {
  /** The selected channel. Empty for all channels. */
  channel: string;
  /** The selected status, read or unread. Empty for both. */
  status: string;
  onChannel: (key: string) => void;
  onStatus: (key: string) => void;
};

/** The filters of the conversation list: by channel, and by read or unread. */
export function ThreadFilters({ channel, status, onChannel, onStatus }: Props) {
  return (
    <ChipRow>
      {CHANNELS.map(({ key, label }) => (
        <Chip key={key} label={label} active={key === channel} onPress={() => onChannel(key)} />
      ))}
      <View style={styles.divider} />
      {STATUSES.map(({ key, label }) => (
        <Chip
          key={key}
          label={label}
          active={key === status}
          onPress={() => onStatus(key === status ? '' : key)}
        />
      ))}
    </ChipRow>
  );
}

const styles = StyleSheet.create({
  divider: { width: 1, height: 20, backgroundColor: colors.border },
});
