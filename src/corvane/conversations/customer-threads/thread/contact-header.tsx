/*
 * Fills the shared thread header with what is known of a customer. The title, note and address
 * come from `recipient`, the picture and profile link from the route params. Each part depends on
 * its own value, so a thread with an unknown number still gets a usable header.
 */
import { StyleSheet, Text } from 'react-native';

import { ThreadHeader } from '@/corvane/kit/messaging/thread-header';
import { useRouter } from '@/corvane/kit/navigation/router';
import { colors, fonts } from '@/corvane/kit/theme/tokens';

import type { ThreadParams } from '../thread-link';
import type { Recipient } from './recipient';
import { ThreadCall } from './thread-call';

type Props = {
  /**
   * Partial because a thread can be opened without some of these params. Without `contactId` the
   * header gets no press handler, and without `name` it shows a person icon.
   */
  contact: Partial<ThreadParams>;
  recipient: Recipient;
  /** The company phone number used in the thread. */
  from: string;
};

/** The header of a customer's thread: a link to their profile, and a call button. */
export function ContactHeader({ contact: { name, image, contactId }, recipient, from }: Props) {
  // The call button appears only if there is an `address`.
  const { title, note, address } = recipient;
  const router = useRouter();
  return (
    <ThreadHeader
      title={title}
      image={image}
      icon={name ? undefined : 'person'}
      label={`Open ${title}'s profile`}
      onPress={
        contactId
          ? () => router.push({ pathname: '/contacts/[id]', params: { id: contactId } })
          : undefined
      }
      note={
        !!note && (
          <Text style={styles.note} numberOfLines={1}>
            {note}
          </Text>
        )
      }
      right={!!address && <ThreadCall recipient={recipient} from={from} />}
    />
  );
}

const styles = StyleSheet.create({
  note: { fontFamily: fonts.regular, fontSize: 11, lineHeight: 16, color: colors.textTertiary },
});
