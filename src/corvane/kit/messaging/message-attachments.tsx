/*
 * Renders what is attached to a message, one element per attachment, aligned to the side of its
 * sender. The kind of an attachment selects its form: a picture, a video thumbnail with a play
 * icon, an audio player, or a pill with a name. All but audio are wrapped in `PreviewButton`,
 * which opens the preview screen. `Picture` keeps its own state, to hold on to a loaded address
 * and to recover from a failed one.
 */
import { Image } from 'expo-image';
import { useState, type PropsWithChildren } from 'react';
import { Pressable, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';

import { recordsOf } from '@/core/api/answers';
import { Icon } from '@/corvane/kit/icons/icon';
import { useRouter } from '@/corvane/kit/navigation/router';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';
import { uiStyles } from '@/corvane/kit/ui/styles';

import { attachmentKind, attachmentName, pictureSize, previewParams } from './attachment-rules';
import { AudioMessage } from './audio-message';
import type { ChatAttachment } from './records';

type Props = { attachments?: ChatAttachment[] | null; own: boolean };

/** The attachments of a message, shown below its text. */
export function MessageAttachments({ own, ...props }: Props) {
  // The field may be null or missing, so it is turned into a list before its length is read. An
  // empty list renders nothing at all, since even an empty view would add its top margin below the
  // text.
  const attachments = recordsOf<ChatAttachment>(props.attachments);
  if (attachments.length === 0) return null;
  return (
    <View style={[styles.list, own && styles.ownList]}>
      {attachments.map((attachment, i) => (
        <Attachment key={i} attachment={attachment} own={own} />
      ))}
    </View>
  );
}

/**
 * Images and videos need an explicit size on the button, because `Picture` fills its parent
 * absolutely and gives it no height. Audio has no preview button, as its own component handles the
 * playing. Kinds without a case of their own, 'model' among them, end up as a pill.
 */
function Attachment({ attachment, own }: { attachment: ChatAttachment; own: boolean }) {
  const kind = attachmentKind(attachment);
  switch (kind) {
    case 'image':
      return (
        <PreviewButton attachment={attachment} style={[styles.picture, pictureSize(attachment)]}>
          <Picture address={attachment.url} />
        </PreviewButton>
      );
    case 'video':
      return (
        <PreviewButton attachment={attachment} style={[styles.picture, styles.video]}>
          <Picture address={attachment.thumbnail_path} blank />
          <View style={styles.play}>
            <Icon name="play" size={22} />
          </View>
        </PreviewButton>
      );
    case 'audio':
      return (
        <View style={styles.audio}>
          <AudioMessage uri={attachment.url} durationSec={attachment.duration} own={own} />
        </View>
      );
    default:
      return (
        <PreviewButton attachment={attachment} style={styles.pill}>
          <Icon name={kind === 'model' ? 'cube' : 'document-text'} size={18} />
          <Text style={styles.name} numberOfLines={1}>
            {attachmentName(attachment)}
          </Text>
          {kind === 'model' && <Text style={styles.tag}>3D</Text>}
        </PreviewButton>
      );
  }
}

type ButtonProps = PropsWithChildren<{ attachment: ChatAttachment; style: StyleProp<ViewStyle> }>;

/**
 * The parameters may be absent for an attachment that can't be previewed. The button then still
 * shows its content, but a press does nothing.
 */
function PreviewButton({ attachment, style, children }: ButtonProps) {
  const router = useRouter();
  const params = previewParams(attachment);
  return (
    <Pressable
      role="button"
      aria-label={attachmentName(attachment)}
      style={({ pressed }) => [style, pressed && uiStyles.pressed]}
      onPress={() => params && router.push({ pathname: '/preview', params })}
    >
      {children}
    </Pressable>
  );
}

type PictureProps = {
  address: string | null | undefined;
  /** Whether to show nothing, instead of a placeholder icon, if there is no picture. */
  blank?: boolean;
};

function Picture({ address, blank = false }: PictureProps) {
  // Keep the first URL: each refetch of the thread may re-sign it, which must not reload the
  // picture.
  const [first, setFirst] = useState(address);
  // Holds the address that failed last, not a flag, so that a different address gets another try.
  // Example: A fails, `first` becomes null and `failed` becomes A. While `address` is still A, the
  // placeholder shows, or nothing if `blank`. Once a refetch delivers B, the source is B, which
  // differs from A, and it loads.
  const [failed, setFailed] = useState<string>();
  const source = first || address;
  if (source && source !== failed) {
    return (
      <Image
        source={source}
        style={StyleSheet.absoluteFill}
        contentFit="cover"
        cachePolicy="memory-disk"
        transition={120}
        onError={() => {
          // Clearing `first` lets `source` fall through to the current `address`. Without this,
          // the picture would stay on the failed address even after a newer one has arrived. From
          // then on it follows `address`.
          setFirst(null);
          setFailed(source);
        }}
      />
    );
  }
  return blank ? null : <Icon name="image-outline" size={26} color={colors.textMuted} />;
}

/**
 * `overflow: 'hidden'` on `picture` is what clips the absolutely filled image to the rounded
 * corners.
 */
const styles = StyleSheet.create({
  list: { alignItems: 'flex-start', gap: 6, marginTop: 6 },
  ownList: { alignItems: 'flex-end' },
  picture: {
    alignItems: 'center',
    justifyContent: 'center',
    maxWidth: '100%',
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: colors.surface3,
  },
  video: { width: 240, height: 160, backgroundColor: colors.surface1 },
  play: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  audio: { minWidth: 220 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    maxWidth: 240,
    paddingVertical: 10,
    paddingHorizontal: spacing.md,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface3,
  },
  name: {
    flexShrink: 1,
    fontFamily: fonts.medium,
    fontSize: 13,
    lineHeight: 19,
    color: colors.text,
  },
  tag: { fontFamily: fonts.semibold, fontSize: 11, lineHeight: 16, color: colors.textSecondary },
});
