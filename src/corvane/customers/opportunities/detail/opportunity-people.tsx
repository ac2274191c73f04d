/*
 * Shows who an opportunity is for, and lets the user link a company or choose the contact. Both
 * choices skip the edit draft and go straight to `patchOpportunity` as jobs of one `useJobs`. A
 * single `open` state decides which picker is visible, so the two cannot be open together. The
 * cards draw from the `opportunity` prop, so a choice appears on them once an updated opportunity
 * is passed in.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { patchOpportunity } from '@/corvane/customers/opportunities/api';
import { listOf } from '@/corvane/kit/data/list-of';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { useQuery } from '@/corvane/kit/data/use-query';
import { fullName } from '@/corvane/kit/format/names';
import { useRouter } from '@/corvane/kit/navigation/router';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import { SelectSheet } from '@/corvane/kit/ui/select-sheet';
import { CompanyCardLinked } from '@/corvane/records/companies/company-card-linked';
import { CompanyPicker } from '@/corvane/records/companies/company-picker';
import type { Contact } from '@/corvane/records/contacts/contact';
import { ContactCard } from '@/corvane/records/contacts/contact-card';
import type { Opportunity } from '@/corvane/records/opportunities/opportunity';

import { opportunityPerson } from '../opportunity-person';

/** The company and the contact of an opportunity. Changes to them are saved immediately. */
export function OpportunityPeople({
  opportunity,
  title,
}: {
  opportunity: Opportunity;
  title: string;
}) {
  const { id, company, person_id } = opportunity;
  const router = useRouter();
  // The card needs only `person`, while opening the contact's page needs `person_id`; without the
  // id the card is shown but gets no press action.
  const person = opportunityPerson(opportunity);
  const [open, setOpen] = useState<'company' | 'contact' | null>(null);
  const close = () => setOpen(null);
  // The address is set only while the contact picker is open. Until there is data, the options
  // fall back on an empty list.
  const contacts = useQuery(
    open === 'contact' ? 'admin/contacts/active' : null,
    undefined,
    listOf<Contact>,
  );

  // Both jobs share this one place, and `running` is compared with a job's name, so that a button
  // shows as busy only for its own job.
  const { running, run } = useJobs(`people of opportunity ${id}`, title);
  // Sends only the company's id, so unsaved edits in the draft are not written along with it.
  const link = (company_id: number) =>
    run('link', () => patchOpportunity(id, { company_id }), 'Error', {
      whyNot: 'Failed to link company',
    });
  // The sheet is closed before the request starts. Choosing the current contact again ends there:
  // with `person_id` 12, picking 12 sends nothing, and picking 15 sends `{ person_id: 15 }`.
  const switchTo = (chosen: number) => {
    close();
    if (chosen === person_id) return;
    void run('switch', () => patchOpportunity(id, { person_id: chosen }), 'Error', {
      whyNot: 'Failed to switch contact',
    });
  };

  return (
    <>
      {company ? (
        <CompanyCardLinked companyId={company.id} fallbackName={company.name} />
      ) : (
        <Card title="Company">
          <Button
            title="Link a company"
            icon="add"
            kind="secondary"
            busy={running === 'link'}
            onPress={() => setOpen('company')}
          />
        </Card>
      )}
      {person ? (
        <>
          <ContactCard
            contact={person}
            reachable
            onPress={person_id ? () => router.push(`/contacts/${person_id}`) : undefined}
            onEdit={() => setOpen('contact')}
          />
          <View style={styles.under}>
            <Button
              title="Switch contact"
              icon="swap-horizontal"
              kind="secondary"
              busy={running === 'switch'}
              onPress={() => setOpen('contact')}
            />
          </View>
        </>
      ) : (
        <Card title="Contact">
          <Button
            title="Select contact"
            icon="person-add-outline"
            kind="secondary"
            busy={running === 'switch'}
            onPress={() => setOpen('contact')}
          />
        </Card>
      )}

      <CompanyPicker
        visible={open === 'company'}
        onClose={close}
        onSelect={(chosen) => void link(Number(chosen.id))}
      />
      <SelectSheet
        visible={open === 'contact'}
        title="Switch contact"
        searchable
        searchPlaceholder="Search contacts…"
        options={(contacts.data ?? []).map((contact) => {
          // An empty name yields a label such as "Contact #7", while the avatar still gets the
          // empty name and not that label.
          const name = fullName(contact.name, contact.lastname, '');
          return {
            id: contact.id,
            label: name || `Contact #${contact.id}`,
            sublabel: contact.email ?? contact.user?.email ?? contact.phone,
            avatarName: name,
          };
        })}
        selectedId={person_id}
        // Block the list while a chosen contact is being saved: another choice would be ignored as
        // a double tap.
        loading={running === 'switch' || contacts.waiting || contacts.refreshing}
        error={contacts.error}
        onRetry={contacts.refetch}
        onClose={close}
        onSelect={switchTo}
      />
    </>
  );
}

const styles = StyleSheet.create({
  under: { marginHorizontal: spacing.lg, marginBottom: spacing.md },
});
