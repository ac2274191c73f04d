/*
 * Draws a card for each upload job, with a spinner while it runs, or the reason and two buttons
 * once it has failed. One button repeats the job by its id, the other hands the job to the caller.
 * Nothing is stored here: the cards follow the `uploads` prop.
 */
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import type { FilePart } from '@/core/device/files';
import { repeatJob, type Job } from '@/core/jobs/jobs';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors } from '@/corvane/kit/theme/tokens';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { useSideMargins } from '@/corvane/kit/ui/side-margins';
import { text, uiStyles } from '@/corvane/kit/ui/styles';

type Props = { uploads: Job<FilePart[]>[]; onForget: (upload: Job<FilePart[]>) => void };

/** Rows for the uploads that are in flight or have failed. */
export function UploadRows({ uploads, onForget }: Props) {
  // Called once, outside the `map` callback: React needs the same hooks in each render, but the
  // number of uploads changes.
  const margins = useSideMargins();
  // A job can hold several files, which share one card: a.pdf and b.pdf give "a.pdf, b.pdf".
  return uploads.map((upload) => {
    const hasFailed = upload.status === 'failed';
    return (
      <View key={upload.id} style={[uiStyles.listCard, margins]}>
        <Icon name="cloud-upload-outline" size={22} color={colors.textSecondary} />
        <View style={styles.texts}>
          <Text style={text.smallName} numberOfLines={1}>
            {upload.content.map(({ name }) => name).join(', ')}
          </Text>
          <Text
            style={[text.small, hasFailed && styles.failed]}
            role={hasFailed ? 'alert' : 'status'}
          >
            {hasFailed ? upload.why : 'Uploading…'}
          </Text>
        </View>
        {hasFailed ? (
          <>
            <IconButton
              icon="refresh"
              label="Try again"
              onPress={() => void repeatJob(upload.id)}
            />
            <IconButton icon="close" label="Remove" onPress={() => onForget(upload)} />
          </>
        ) : (
          <ActivityIndicator color={colors.brand} />
        )}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  texts: { flex: 1, minWidth: 0 },
  failed: { color: colors.danger },
});
