/*
 * Loads one mail by the id in the route and builds the screen around it. The header buttons and
 * the read marker send their actions for the same mailbox params, while the bottom buttons turn
 * the loaded mail into a draft that opens the compose modal. Archiving and deleting leave the
 * screen after they succeed; starring stays on it. The read marker is a component without output,
 * mounted along with the loaded mail, so nothing is marked before there is a mail to show.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useRouteTexts } from '@/core/navigation/route-params';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useGoBackFromHere } from '@/corvane/kit/navigation/use-go-back';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { usePageEnd } from '@/corvane/kit/ui/use-page-end';

import { seedCompose, type ComposeDraft } from './compose-draft';
import { ComposeModal } from './compose-modal';
import { EmailContent } from './email-content';
import { accountParams, hasLabel, isEmailStarred, type EmailMessage } from './email-message';
import { selectEmail } from './gmail-api';
import { emailPath, postMailAction, useMailActions } from './use-mail-actions';

/**
 * Serves both as the target of `goBack` and as the header's fallback, so the two lead to the same
 * inbox. `as const` keeps the path a literal type instead of widening it to string.
 */
const INBOX = { pathname: '/email', params: { provider: 'gmail' } } as const;

/** Shows a mail, with buttons to reply, forward, star, archive and delete. */
export function EmailDetailScreen() {
  const { id } = useRouteTexts();
  const workstation = useActiveWorkstation();
  // Used as the bottom bar's `paddingBottom`, which overrides the general `padding` of
  // `styles.bar` on that side only.
  const end = usePageEnd(spacing.xl);
  const goBack = useGoBackFromHere(INBOX);
  // Without an id in the route the path is null rather than a malformed address.
  const email = useQuery(id ? emailPath(id) : null, undefined, selectEmail);
  // Null means that nothing is being composed. A bottom button fills it from the mail on screen,
  // and closing the modal sets it back to null.
  const [draft, setDraft] = useState<ComposeDraft | null>(null);
  // Actions here use the workstation's mailbox, even if another one is selected in the inbox.
  const mailbox = accountParams(null, workstation);
  // Undefined until the mail has loaded, which keeps the header buttons away while there is no
  // mail to act on.
  const shown = email.data;

  const { act } = useMailActions(mailbox);

  // Waits for the action before leaving: a falsy result from `act` keeps the mail on screen, so
  // the user can try again. The mail is wrapped in a list because `act` takes several at once.
  const putAway = async (action: 'archive' | 'trash', message: EmailMessage) => {
    const failed = action === 'trash' ? 'Error deleting' : 'Error archiving';
    if (await act(action, [message], failed)) goBack();
  };

  return (
    <Screen>
      <ScreenHeader
        title="Email"
        fallbackHref={INBOX}
        right={
          shown && (
            <View style={styles.actions}>
              <IconButton
                icon={isEmailStarred(shown) ? 'star' : 'star-outline'}
                label={isEmailStarred(shown) ? 'Remove star' : 'Star'}
                color={isEmailStarred(shown) ? colors.warning : colors.text}
                onPress={() => void act('star', [shown], 'Error toggling star')}
              />
              <IconButton
                icon="archive-outline"
                label="Archive"
                onPress={() => void putAway('archive', shown)}
              />
              <IconButton
                atEdge
                icon="trash-outline"
                label="Move to trash"
                onPress={() => void putAway('trash', shown)}
              />
            </View>
          )
        }
      />
      <RecordView query={email} loading="Loading email…" missing="Email not found">
        {(message) => (
          <>
            <ReadMark email={message} mailbox={mailbox} />
            <ScrollView contentContainerStyle={styles.content}>
              <EmailContent email={message} />
            </ScrollView>
            <View style={[styles.bar, { paddingBottom: end }]}>
              {(
                [
                  ['Reply', 'arrow-undo-outline', 'reply'],
                  ['Reply All', 'arrow-undo-circle-outline', 'reply'],
                  ['Forward', 'arrow-redo-outline', 'forward'],
                ] as const
              ).map(([title, icon, mode]) => (
                <Button
                  key={title}
                  title={title}
                  icon={icon}
                  kind="secondary"
                  style={styles.answer}
                  onPress={() => setDraft(seedCompose(message, mode))}
                />
              ))}
            </View>
          </>
        )}
      </RecordView>
      <ComposeModal init={draft} workstationId={workstation} onClose={() => setDraft(null)} />
    </Screen>
  );
}

/** Marks an unread mail as read on the server, once, when it is opened. */
function ReadMark({ email, mailbox }: { email: EmailMessage; mailbox: object }) {
  // A ref rather than state, as changing it must not cause another render. It lasts as long as
  // this component stays mounted.
  const sent = useRef(false);
  // Broader than `isEmailUnread`: one sign of being unread is enough. A mail with `is_read: true`
  // that still has the UNREAD label counts as unread here, but not in the inbox list.
  const unread = email.is_read === false || !!email.is_unread || hasLabel(email, 'UNREAD');
  // An effect event reads the latest mail and mailbox without being a dependency, so a new
  // `mailbox` object on a later render doesn't run the effect again. Failures are swallowed:
  // marking as read is a background step that shouldn't disturb reading.
  const send = useEffectEvent(() =>
    postMailAction('markRead', email, mailbox).catch(() => undefined),
  );
  useEffect(() => {
    if (!unread || sent.current) return;
    // Set before the request goes out, not after it. If `unread` turns false and then true again,
    // the mail isn't marked a second time, and a failed request isn't repeated either.
    sent.current = true;
    void send();
  }, [unread]);
  return null;
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row' },
  content: { gap: spacing.lg, paddingBottom: spacing.xl },
  bar: {
    flexDirection: 'row',
    gap: spacing.sm,
    padding: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.borderSubtle,
  },
  answer: { flex: 1, paddingHorizontal: spacing.xs },
});
