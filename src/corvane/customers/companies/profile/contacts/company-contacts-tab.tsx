/*
 * Lists the contacts linked to a company and offers ways to change that list. The tab reads the
 * list through one query and shows a spinner, an empty note or the rows, with a retry line above
 * them when reading failed. Each row runs its own removal, while adding goes through a sheet and a
 * discovery button below the list. The rows and buttons don't hand results back to the tab: what
 * it shows comes from the query alone.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { listOf } from '@/corvane/kit/data/list-of';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { useQuery } from '@/corvane/kit/data/use-query';
import { fullName } from '@/corvane/kit/format/names';
import { Icon } from '@/corvane/kit/icons/icon';
import { useRouter } from '@/corvane/kit/navigation/router';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { RetryLine } from '@/corvane/kit/ui/retry-line';
import { SectionTitle } from '@/corvane/kit/ui/section-title';
import { text, uiStyles } from '@/corvane/kit/ui/styles';
import { contactsPath } from '@/corvane/records/contacts/api';
import type { Contact } from '@/corvane/records/contacts/contact';

import { AddContactSheet } from './add-contact-sheet';
import { unlinkContact } from './company-contacts-api';
import { DiscoveryBar } from './discovery-bar';

/**
 * The name serves only for labels and messages further down; requests use the id.
 */
type Props = { companyId: number; companyName?: string | null };

/** The contacts of a company, with buttons to add more. */
export function CompanyContactsTab({ companyId, companyName }: Props) {
  const router = useRouter();
  // This must be the path that linkContact and importOne give to carryOut, as both test their
  // outcome against this same list. listOf turns the answer into an array of contacts.
  const query = useQuery(contactsPath(companyId), undefined, listOf<Contact>);
  const [adding, setAdding] = useState(false);
  // The list is also empty while loading and after a failed first read, so its length alone
  // doesn't prove that the company has no contacts.
  const contacts = query.data ?? [];
  const loading = query.waiting;

  // "No contacts linked yet" needs an empty list and no error, or a failed read would pass for an
  // empty company. If an error comes while older rows are at hand, they stay visible below the
  // retry line. The count is left out while loading and at zero.
  return (
    <View>
      <View style={styles.title}>
        <SectionTitle>Contacts</SectionTitle>
        {!loading && contacts.length > 0 && <Text style={styles.count}>{contacts.length}</Text>}
      </View>
      {query.error !== null && (
        <RetryLine message="Could not load contacts." onRetry={() => query.refetch()} />
      )}
      {loading ? (
        <View style={styles.loading}>
          <ActivityIndicator size="small" color={colors.textMuted} />
          <Text style={uiStyles.centredText}>Loading contacts…</Text>
        </View>
      ) : contacts.length === 0 && query.error === null ? (
        <Text style={[uiStyles.centredText, styles.none]}>No contacts linked yet</Text>
      ) : (
        contacts.map((contact) => (
          <ContactRow
            key={contact.id}
            contact={contact}
            companyId={companyId}
            onPress={() => router.push(`/contacts/${contact.id}`)}
          />
        ))
      )}
      <View style={styles.actions}>
        <Button
          title="Add contact"
          icon="person-add-outline"
          kind="secondary"
          onPress={() => setAdding(true)}
        />
        <DiscoveryBar companyId={companyId} companyName={companyName} />
      </View>
      <AddContactSheet
        visible={adding}
        companyId={companyId}
        companyName={companyName}
        onClose={() => setAdding(false)}
      />
    </View>
  );
}

type RowProps = { contact: Contact; companyId: number; onPress: () => void };

/**
 * Each row has its own job state, so removing one contact shows as busy on that row and leaves the
 * others usable.
 */
function ContactRow({ contact, companyId, onPress }: RowProps) {
  const { id, name, lastname, email, phone } = contact;
  const title = fullName(name, lastname, 'Unnamed contact');
  // Both ids are part of the place, because one contact can be linked to several companies.
  const { busy, run } = useJobs(`contact ${id} of company ${companyId}`, title);
  // This removes the link to the company through the company's own path; the row still leads to
  // the contact's page by its id.
  const remove = () => unlinkContact(companyId, id);
  // The question is passed along with the job, so the request waits for the user's consent. A
  // contact without any name is titled "Unnamed contact" in the row, but the question reads
  // "Remove this contact from this company?".
  const askToRemove = () =>
    run('remove', remove, 'Failed', {
      whyNot: 'Could not remove the contact.',
      ask: {
        title: 'Remove contact',
        message: `Remove ${fullName(name, lastname, 'this contact')} from this company?`,
        action: 'Remove',
        destructive: true,
      },
    });
  // Email and phone each get a line only if they have a value, so a contact with neither shows
  // just its title. The !! turns an empty string into false, since React Native fails on bare text
  // outside a Text element.
  return (
    <ListCard
      onPress={onPress}
      buttons={
        <IconButton
          icon="trash-outline"
          label="Remove from company"
          color={colors.textMuted}
          busy={busy}
          onPress={askToRemove}
        />
      }
    >
      <View style={uiStyles.optionIcon}>
        <Icon name="person" size={18} color={colors.textSecondary} />
      </View>
      <View style={styles.texts}>
        <Text style={text.name} numberOfLines={1}>
          {title}
        </Text>
        {[email, phone].map(
          (way) =>
            !!way && (
              <Text key={way} style={text.muted} numberOfLines={1}>
                {way}
              </Text>
            ),
        )}
      </View>
    </ListCard>
  );
}

/**
 * The count's radius of 9 is half its line height of 18, which gives it round ends, and overflow
 * clips the background to that shape. In texts, minWidth 0 lets the column shrink below its
 * content's width, so that long names are cut off instead of pushing the button out.
 */
const styles = StyleSheet.create({
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    marginHorizontal: spacing.lg,
    marginVertical: spacing.md,
  },
  count: {
    paddingHorizontal: spacing.sm,
    overflow: 'hidden',
    borderRadius: 9,
    fontFamily: fonts.medium,
    fontSize: 12,
    lineHeight: 18,
    color: colors.textSecondary,
    backgroundColor: colors.surface4,
  },
  loading: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: spacing.sm,
    paddingVertical: spacing.xl,
  },
  none: { paddingVertical: spacing.xl },
  texts: { flex: 1, minWidth: 0 },
  actions: { gap: spacing.md, marginHorizontal: spacing.lg, marginTop: spacing.sm },
});
