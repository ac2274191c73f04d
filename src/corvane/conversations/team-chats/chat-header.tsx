/*
 * Renders the top bar of a chat, with a note under the title that shows typing or presence.
 * Presence is followed just for a direct chat with someone who isn't a client. A tap opens the
 * group's info, the client's contact or the colleague's profile, depending on the same two flags.
 */
import { useSyncExternalStore } from 'react';
import { StyleSheet, Text } from 'react-native';

import { everyMinute } from '@/core/dates/ticks';
import { relativeTime } from '@/corvane/kit/format/dates';
import { ThreadHeader } from '@/corvane/kit/messaging/thread-header';
import { useRouter, type Href } from '@/corvane/kit/navigation/router';
import { colors, fonts } from '@/corvane/kit/theme/tokens';
import { ACTIVE_NOW, presenceLabelFor } from '@/corvane/live/presence/person-presence';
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
  const router = useRouter();
  // A hook can't be skipped, so groups and clients pass null instead of an id.
  const presence = usePresence(isGroup || isClient ? null : id);
  // A relative time grows old without any new presence event, so the minute tick makes React
  // compute the label again. It renders again only if the wording has changed.
  const label = useSyncExternalStore(everyMinute, () => presenceLabelFor(presence, relativeTime));
  // Typing hides the presence label, and with it the color reserved for `ACTIVE_NOW`.
  const note = typing ? 'typing…' : label;

  return (
    <ThreadHeader
      title={title}
      image={picture}
      icon={isGroup ? 'people' : undefined}
      label={isGroup ? `Open group info for ${title}` : `Open ${title}'s profile`}
      onPress={id ? () => router.push(profileRoute(thread, isClient, title)) : undefined}
      note={
        note && (
          <Text
            style={[styles.note, note === ACTIVE_NOW && styles.active]}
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

/**
 * The group check comes first, so `isClient` has no effect on a group's route.
 */
function profileRoute({ id, isGroup }: Thread, isClient: boolean, name: string): Href {
  if (isGroup) return { pathname: '/chat/group/[id]', params: { id, name } };
  return { pathname: isClient ? '/contacts/[id]' : '/users/[id]', params: { id } };
}

const styles = StyleSheet.create({
  note: { fontFamily: fonts.regular, fontSize: 11, lineHeight: 16, color: colors.textTertiary },
  active: { color: '#34C759' },
});
