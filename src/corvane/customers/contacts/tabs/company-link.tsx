/*
 * Links a contact to a company or removes the link, and shows the matching view for either state.
 * The component doesn't store the company: the parent passes it in and learns of a change through
 * `onChanged`, then renders this again with the new value. Both requests run as named jobs, and
 * these names decide which button shows progress.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import {
  linkContact,
  unlinkContact,
} from '@/corvane/customers/companies/profile/contacts/company-contacts-api';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { SectionTitle } from '@/corvane/kit/ui/section-title';
import { text } from '@/corvane/kit/ui/styles';
import type { Company } from '@/corvane/records/companies/company';
import { CompanyCardLinked } from '@/corvane/records/companies/company-card-linked';
import { CompanyPicker } from '@/corvane/records/companies/company-picker';
import type { Contact } from '@/corvane/records/contacts/contact';
import { contactName } from '@/corvane/records/contacts/contact-name';

/**
 * Only the id and name, which is enough to unlink the company and to show a name for it.
 */
export type LinkedCompany = Pick<Company, 'id' | 'name'>;

type Props = {
  contact: Contact;
  company: LinkedCompany | null;
  /** Called when the contact was linked to a company, or with null when it was unlinked. */
  onChanged: (company: LinkedCompany | null) => void;
};

/** The company linked to a contact, or a button to link one. */
export function CompanyLink({ contact, company, onChanged }: Props) {
  const [picking, setPicking] = useState(false);
  // `running` is compared with the job names given to `run` below, so renaming the "unlink" job
  // means changing those comparisons, too.
  const { busy, running, run } = useJobs(
    `company of contact ${contact.id}`,
    contactName(contact, 'Contact'),
  );

  // `onChanged` runs only after the request has succeeded, so a failed link leaves the parent's
  // company as it was. The job name contains the company, such as "link 12" for the company with
  // id 12.
  const link = ({ id, name }: Company) =>
    run(
      `link ${id}`,
      () => linkContact(id, contact.id).then(() => onChanged({ id, name })),
      'Could not link',
      { whyNot: 'Could not link this contact to the company.' },
    );
  // Carries a confirmation question in `ask`, as unlinking is marked destructive. Linking has
  // none.
  const unlink = (id: number) =>
    run(
      'unlink',
      async () => {
        // Must be awaited before `onChanged`: if the request fails, the error skips the next line
        // and the company stays in view.
        await unlinkContact(id, contact.id);
        onChanged(null);
      },
      'Could not remove',
      {
        whyNot: 'Could not unlink this company.',
        ask: {
          title: 'Remove company',
          message: 'Unlink this company from the contact?',
          action: 'Remove',
          destructive: true,
        },
      },
    );

  // The id and name are all that is known of the company here, so the card gets the id, with the
  // name as a fallback.
  if (company) {
    return (
      <>
        <View style={styles.head}>
          <SectionTitle>Company</SectionTitle>
          <Button
            title="Remove"
            label="Remove company"
            kind="danger"
            compact
            busy={running === 'unlink'}
            disabled={busy}
            onPress={() => void unlink(company.id)}
          />
        </View>
        <CompanyCardLinked companyId={company.id} fallbackName={company.name} />
      </>
    );
  }
  // `onChanged(null)` is called inside the unlink job, so this view can appear before that job has
  // ended. The assign button is then disabled but shows no progress, because the progress belongs
  // to the removal.
  return (
    <View style={styles.none}>
      <Icon name="business-outline" size={28} color={colors.textMuted} />
      <Text style={text.name}>No company linked</Text>
      <Text style={text.muted}>Associate this contact with a company.</Text>
      <Button
        title="Assign a company"
        kind="secondary"
        busy={busy && running !== 'unlink'}
        disabled={busy}
        style={styles.assign}
        onPress={() => setPicking(true)}
      />
      <CompanyPicker visible={picking} onSelect={link} onClose={() => setPicking(false)} />
    </View>
  );
}

/**
 * `none` draws the dashed box around the empty state, and `head` puts the title and the remove
 * button at opposite ends of a row.
 */
const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.sm,
  },
  none: {
    alignItems: 'center',
    gap: spacing.xs,
    marginHorizontal: spacing.lg,
    padding: spacing.xl,
    borderRadius: radius.md,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.border,
  },
  assign: { marginTop: spacing.md },
});
