/*
 * Loads the list of an MMS's pictures, shows them as thumbnails and opens a viewer on a tap. The
 * addresses and the session headers are fetched together, and both the thumbnails and the viewer
 * use the same `photos` array. Until it is there, a spinner fills the space of one picture.
 */
import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';

import { sessionHeaders } from '@/core/api/storage';
import { AuthorisedImage } from '@/core/device/authorised-image';
import { useReading } from '@/corvane/kit/data/use-fetched';
import { colors } from '@/corvane/kit/theme/tokens';
import { PhotoViewer } from '@/corvane/kit/ui/photo-viewer';

import { getSmsMedia, smsMediaUrl } from './api';

type Props = { sid: string | null | undefined; count: number };

type Photo = { uri: string; headers: Record<string, string> };

/** The pictures of an MMS. Loading them needs the session token. */
export function MmsImages({ sid, count }: Props) {
  // The key remounts `Pictures` when the message or its count changes, which clears the failed
  // addresses and closes the viewer.
  return sid && count > 0 ? <Pictures key={`${sid} ${count}`} sid={sid} /> : null;
}

function Pictures({ sid }: { sid: string }) {
  const { data: photos } = useReading({
    key: ['pictures of a text', sid],
    read: () => photosOf(sid),
    whyNot: '',
    staleTime: 'static',
  });
  // Addresses whose thumbnail didn't load; these are left out of the column.
  const [failed, setFailed] = useState<string[]>([]);
  // An index into `photos`, null while the viewer is closed. Failed pictures are skipped while
  // drawing and not filtered out first, so the index still fits the viewer's full array: if the
  // first of three fails, the second still opens at 1.
  const [open, setOpen] = useState<number | null>(null);

  if (!photos) {
    return (
      <View style={[styles.picture, styles.waiting]}>
        <ActivityIndicator size="small" color={colors.text} />
      </View>
    );
  }
  return (
    <View style={styles.column}>
      {photos.map(
        ({ uri, headers }, i) =>
          !failed.includes(uri) && (
            <Pressable key={uri} role="button" aria-label="Open photo" onPress={() => setOpen(i)}>
              <AuthorisedImage
                uri={uri}
                headers={headers}
                style={styles.picture}
                contentFit="cover"
                onError={() => setFailed((others) => [...others, uri])}
              />
            </Pressable>
          ),
      )}
      <PhotoViewer
        visible={open !== null}
        images={photos}
        initialIndex={open ?? 0}
        onClose={() => setOpen(null)}
      />
    </View>
  );
}

/**
 * The headers are read once, and all pictures of the message share them.
 */
async function photosOf(sid: string): Promise<Photo[]> {
  const media = await getSmsMedia(sid);
  const headers = await sessionHeaders();
  return media.map((one) => ({ uri: smsMediaUrl(sid, one.sid), headers }));
}

const styles = StyleSheet.create({
  column: { gap: 6 },
  picture: { width: 200, height: 200, borderRadius: 10, backgroundColor: colors.surface3 },
  waiting: { alignItems: 'center', justifyContent: 'center' },
});
