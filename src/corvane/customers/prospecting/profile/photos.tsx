/*
 * Shows a lead's photos in a grid, first those that were found and then those that users added. A
 * scan runs as the lead's `photos` job and reports through the line above the grid, while each
 * added photo has its own job for its removal. The pictures are read from `lead`, so the only
 * local state is the result of the last scan.
 */
import { Image } from 'expo-image';
import { useState, type PropsWithChildren } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { useJobs } from '@/corvane/kit/data/use-jobs';
import { counted } from '@/corvane/kit/format/words';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Empty } from '@/corvane/kit/ui/state-views';

import { prospectingApi } from '../prospecting-api';
import { useLeadJob } from '../use-lead-job';
import { TabHead } from './tab-head';
import type { LeadTabProps } from './tab-props';

export function Photos({ lead }: LeadTabProps) {
  const { busy, error, run } = useLeadJob(lead, 'photos', 'Scan failed');
  const [message, setMessage] = useState<string | null>(null);
  const found = lead.photos ?? [];
  const custom = lead.custom_photos ?? [];
  // Counts both lists, so the empty state appears only when neither has a photo.
  const count = found.length + custom.length;

  // The old result is cleared first, so the line doesn't report an earlier scan while a new one
  // runs. If the call rejects, no new result is set.
  const scan = async () => {
    setMessage(null);
    const { added } = await prospectingApi.scanMorePhotos(lead);
    // Tells undefined from 0: without a number the line goes back to the photo count, whereas 0
    // gives "No new photos."
    if (added !== undefined) {
      setMessage(added ? `Pulled ${counted(added, 'new photo')}.` : 'No new photos.');
    }
  };
  // One line serves three purposes by rank: an error comes first, then the result of a scan, then
  // the count.
  return (
    <>
      <TabHead message={error ?? message ?? counted(count, 'photo')}>
        <Button
          title="Scan more from Google"
          icon="refresh-outline"
          kind="secondary"
          compact
          busy={busy}
          onPress={() => run(scan)}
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
          <CustomPhoto key={url} lead={lead} url={url} />
        ))}
      </View>
    </>
  );
}

type PhotoProps = PropsWithChildren<{ url: string; leaving?: boolean }>;

/**
 * Children are drawn after the image and so lie on top of it, which is how the remove button gets
 * into the corner. `leaving` fades the whole cell, button included.
 */
const Photo = ({ url, leaving, children }: PhotoProps) => (
  <View style={[styles.cell, leaving && styles.leaving]}>
    <Image source={url} cachePolicy="memory-disk" transition={120} style={styles.photo} />
    {children}
  </View>
);

/** A photo that a user added, which can be removed. */
function CustomPhoto({ lead, url }: LeadTabProps & { url: string }) {
  // Named after the URL because these photos are plain strings without an id. The same URL tells
  // the API which photo to delete.
  const { busy, run } = useJobs(`photo ${url}`, lead.company_name || 'Photo');
  const remove = () =>
    run('delete', () => prospectingApi.deletePhoto(lead.id, url), 'Delete failed');
  // While the removal runs, `busy` both fades the photo and disables the button, so a second tap
  // can't send the request again.
  return (
    <Photo url={url} leaving={busy}>
      <Pressable
        role="button"
        aria-label="Remove photo"
        disabled={busy}
        hitSlop={8}
        style={styles.remove}
        onPress={remove}
      >
        <Icon name="close" size={16} />
      </Pressable>
    </Photo>
  );
}

/**
 * Three cells of 31.5% take up 94.5% of a row, which leaves 5.5% for the two gaps between them.
 * Wider cells or a larger gap can push the third one onto the next line. `overflow: 'hidden'`
 * clips the image to the rounded corners.
 */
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
