import { StyleSheet, Text } from 'react-native';

import { path } from '@/core/api/path';
import { relativeTime } from '@/corvane/kit/format/dates';
import { ThreadHeader } from '@/corvane/kit/messaging/thread-header';
import { useOpenRoute } from '@/corvane/kit/navigation/use-open-route';
import { colors, fonts } from '@/corvane/kit/theme/tokens';
import { isActiveNow, presenceLabelFor } from '@/corvane/live/presence/person-presence';
import { usePresence } from '@/corvane/live/presence/presence-provider';
import type { Thread } from '@/corvane/records/team-chat/thread';

type Props = {
  thread: Thread;
  isClient: boolean;
  title: string;
  picture: string | undefined;
  typing: boolean;
};

export function ChatHeader({ thread, isClient, title, picture, typing }: Props) {
  const { id, isGroup } = thread;
  const open = useOpenRoute();
  const presence = usePresence(isGroup || isClient ? null : id);
  const isActive = isActiveNow(presence);
  const note = typing ? 'typing…' : presenceLabelFor(presence, relativeTime);

  return (
    <ThreadHeader
      title={title}
      image={picture}
      icon={isGroup ? 'people' : undefined}
      label={isGroup ? `Open group info for ${title}` : `Open ${title}'s profile`}
      onPress={id ? () => open(profileRoute(thread, isClient, title, picture)) : undefined}
      note={
        note && (
          <Text
            style={[styles.note, isActive && !typing && styles.active]}
            numberOfLines={1}
            accessibilityLiveRegion="polite"
          >
            {note}
          </Text>
        )
      }
    />
  );
}

function profileRoute(
  { id, isGroup }: Thread,
  isClient: boolean,
  title: string,
  picture: string | undefined,
): string {
  if (!isGroup) return isClient ? path`/contacts/${id}` : path`/users/${id}`;
  const known = path`/chat/group/${id}?name=${title}`;
  return picture ? known + path`&image=${picture}` : known;
}

const styles = StyleSheet.create({
  note: { fontFamily: fonts.regular, fontSize: 11, color: colors.textTertiary },
  active: { color: '#34C759' },
});
