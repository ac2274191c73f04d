import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { errorMessage } from '@/core/api/errors';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { counted } from '@/corvane/kit/format/words';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Empty } from '@/corvane/kit/ui/state-views';

import { prospectingApi } from '../prospecting-api';
import { TabHead } from './tab-head';
import type { LeadTabProps } from './tab-props';

export function Photos({ lead }: LeadTabProps) {
  const { busy, run } = useOneAtATime();
  const [message, setMessage] = useState<string | null>(null);
  const found = lead.photos ?? [];
  const custom = lead.custom_photos ?? [];
  const count = found.length + custom.length;

  const scan = async () => {
    setMessage(null);
    try {
      const { added } = await prospectingApi.scanMorePhotos(lead);
      if (added !== undefined) {
        setMessage(added ? `Pulled ${counted(added, 'new photo')}.` : 'No new photos.');
      }
    } catch (reason) {
      setMessage(errorMessage(reason, 'Scan failed.'));
    }
  };
  const remove = async (url: string) => {
    try {
      await prospectingApi.deletePhoto(lead.id, url);
    } catch (reason) {
      setMessage(errorMessage(reason, 'Delete failed.'));
    }
  };
  return (
    <>
      <TabHead message={message ?? counted(count, 'photo')}>
        <Button
          title="Scan more from Google"
          icon="refresh-outline"
          kind="secondary"
          compact
          busy={busy}
          onPress={() => void run(scan)}
        />
      </TabHead>
      {count === 0 && (
        <Empty icon="image-outline" label="No photos yet. Tap Scan more from Google." />
      )}
      <View style={styles.grid}>
        {found.map((url) => (
          <Photo key={url} url={url} />
        ))}
        {custom.map((url) => (
          <Photo key={url} url={url} onRemove={() => remove(url)} />
        ))}
      </View>
    </>
  );
}

type PhotoProps = { url: string; onRemove?: () => Promise<void> };

function Photo({ url, onRemove }: PhotoProps) {
  const { busy, run } = useOneAtATime();
  return (
    <View style={[styles.cell, busy && styles.leaving]}>
      <Image source={url} cachePolicy="memory-disk" transition={120} style={styles.photo} />
      {onRemove && (
        <Pressable
          role="button"
          aria-label="Remove photo"
          disabled={busy}
          hitSlop={8}
          style={styles.remove}
          onPress={() => void run(onRemove)}
        >
          <Icon name="close" size={16} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, paddingHorizontal: spacing.lg },
  cell: {
    width: '31.5%',
    aspectRatio: 1,
    overflow: 'hidden',
    borderRadius: radius.md,
    backgroundColor: colors.surface3,
  },
  leaving: { opacity: 0.5 },
  photo: { flex: 1 },
  remove: {
    position: 'absolute',
    top: spacing.xs,
    right: spacing.xs,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
});
