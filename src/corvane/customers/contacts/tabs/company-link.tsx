import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import {
  linkContact,
  unlinkContact,
} from '@/corvane/customers/companies/profile/contacts/company-contacts-api';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { SectionTitle } from '@/corvane/kit/ui/section-title';
import { text } from '@/corvane/kit/ui/styles';
import type { Company } from '@/corvane/records/companies/company';
import { CompanyCardLinked } from '@/corvane/records/companies/company-card-linked';
import { CompanyPicker } from '@/corvane/records/companies/company-picker';

export type LinkedCompany = Pick<Company, 'id' | 'name'>;

type Props = {
  contactId: string;
  company: LinkedCompany | null;
  /** The contact belongs to another company now, or to none. */
  onChanged: (company: LinkedCompany | null) => void;
};

/** The company that a contact belongs to, or the way to one. */
export function CompanyLink({ contactId, company, onChanged }: Props) {
  const [picking, setPicking] = useState(false);
  const { busy, run } = useOneAtATime();

  const link = ({ id, name }: Company) =>
    run(async () => {
      try {
        await linkContact(id, contactId);
        onChanged({ id, name });
      } catch {
        showAlert('Could not link', 'Could not link this contact to the company.');
      }
    });
  const unlink = (id: number) =>
    run(async () => {
      const sure = await askToConfirm({
        title: 'Remove company',
        message: 'Unlink this company from the contact?',
        action: 'Remove',
        cancel: 'Cancel',
        destructive: true,
      });
      if (!sure) return;
      try {
        await unlinkContact(id, contactId);
        onChanged(null);
      } catch {
        showAlert('Could not remove', 'Could not unlink this company.');
      }
    });

  if (company) {
    return (
      <>
        <View style={styles.head}>
          <SectionTitle>Company</SectionTitle>
          <Button
            title="Remove"
            label="Remove company"
            kind="danger"
            busy={busy}
            style={styles.remove}
            onPress={() => void unlink(company.id)}
          />
        </View>
        <CompanyCardLinked companyId={company.id} fallbackName={company.name} />
      </>
    );
  }
  return (
    <View style={styles.none}>
      <Icon name="business-outline" size={28} color={colors.textMuted} />
      <Text style={text.name}>No company linked</Text>
      <Text style={text.muted}>Associate this contact with a company.</Text>
      <Button
        title="Assign a company"
        kind="secondary"
        busy={busy}
        style={styles.assign}
        onPress={() => setPicking(true)}
      />
      <CompanyPicker visible={picking} onSelect={link} onClose={() => setPicking(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.sm,
  },
  remove: { minHeight: 40, borderWidth: 0, paddingHorizontal: spacing.sm },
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
