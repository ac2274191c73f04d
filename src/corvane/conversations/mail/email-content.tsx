/*
 * Lays out an opened mail from a single record that the caller has already loaded; it fetches
 * nothing and holds no state. The sender, address, labels and files are worked out first, and the
 * markup then leaves out the address, label and attachment blocks when they have nothing to show.
 * Tapping an attachment either opens its URL in the app or explains that it isn't available.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { recordsOf } from '@/core/api/answers';
import { showAlert } from '@/core/device/dialogs';
import { openInApp } from '@/core/device/links';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { Pill } from '@/corvane/kit/ui/pill';
import { text, uiStyles } from '@/corvane/kit/ui/styles';
import { formatFileSize } from '@/corvane/records/files/file-texts';

import { EmailBody } from './email-body';
import {
  labelTitle,
  messageTime,
  plainBody,
  visibleLabels,
  type Attachment,
  type EmailMessage,
} from './email-message';
import { extractEmail, formatFromField, getCleanSubject, getFullDate } from './email-text';

/** An opened mail: subject, sender, date, body and attachments. */
export function EmailContent({ email }: { email: EmailMessage }) {
  const { contact, from } = email;
  // The contact's name wins over the mail's own sender text. `||` rather than `??` lets an empty
  // name fall through too. If both are empty, the markup shows "Unknown".
  const sender = contact?.name || formatFromField(from);
  const address = extractEmail(from);
  // Labels such as INBOX or UNREAD are already dropped here, so a mail that has only those gets no
  // label row at all.
  const labels = visibleLabels(email.labels);
  // Entries without a name are dropped before counting, so the number in the heading equals the
  // rows below it: three attachments of which one is unnamed give "Attachments (2)". A file
  // without a URL stays in the list.
  const files = recordsOf<Attachment>(email.attachments).filter(({ name }) => name);

  // The plain text handed to the body falls back in steps: `body_plain`, then `body_text`, then
  // the snippet. A size of 0 or a missing one hides the size line, and `!!` keeps a bare 0 from
  // being rendered outside a Text, which React Native rejects.
  return (
    <>
      <Text style={styles.subject} role="heading" selectable>
        {getCleanSubject(email.subject)}
      </Text>
      <View style={styles.sender}>
        <Avatar size={44} name={sender} imageUrl={contact?.image_url || email.sender_avatar_url} />
        <View style={styles.texts}>
          <Text style={text.name} numberOfLines={1}>
            {sender || 'Unknown'}
          </Text>
          {!!address && (
            <Text style={text.muted} numberOfLines={1}>
              {address}
            </Text>
          )}
        </View>
        <Text style={[text.muted, styles.date]}>{getFullDate(messageTime(email))}</Text>
      </View>
      {labels.length > 0 && (
        <View style={styles.labels}>
          {labels.map((label, i) => (
            <Pill key={i} label={labelTitle(label)} />
          ))}
        </View>
      )}
      <EmailBody html={email.body_html} plain={plainBody(email) || email.snippet} />
      {files.length > 0 && (
        <View style={styles.files}>
          <Text style={text.name}>Attachments ({files.length})</Text>
          {files.map(({ name, size, url }, i) => (
            <Pressable
              key={i}
              role="button"
              style={({ pressed }) => [styles.file, pressed && uiStyles.pressed]}
              onPress={() =>
                url
                  ? void openInApp(url)
                  : showAlert('Attachment', 'This attachment is not available.')
              }
            >
              <Icon name="document-attach-outline" size={20} color={colors.textSecondary} />
              <View style={styles.texts}>
                <Text style={text.body} numberOfLines={1}>
                  {name}
                </Text>
                {!!size && <Text style={text.muted}>{formatFileSize(size)}</Text>}
              </View>
              <Icon name="open-outline" size={16} color={colors.textMuted} />
            </Pressable>
          ))}
        </View>
      )}
    </>
  );
}

/**
 * `minWidth: 0` with `flex: 1` lets the text column shrink, so a long name is cut to one line
 * instead of pushing the date or the icon out of the row.
 */
const styles = StyleSheet.create({
  subject: {
    paddingHorizontal: spacing.lg,
    fontFamily: fonts.semibold,
    fontSize: 20,
    lineHeight: 28,
    color: colors.text,
  },
  sender: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
  },
  texts: { flex: 1, minWidth: 0 },
  date: { maxWidth: 104, fontSize: 12, textAlign: 'right' },
  labels: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
  },
  files: { gap: spacing.sm, paddingHorizontal: spacing.lg },
  file: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 54,
    paddingHorizontal: spacing.md,
    borderRadius: radius.md,
    backgroundColor: colors.surface3,
  },
});
