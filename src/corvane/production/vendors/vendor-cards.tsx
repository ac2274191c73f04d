import { StyleSheet, Text, View } from 'react-native';

import { recordsOf } from '@/core/api/answers';
import { formatMoney } from '@/corvane/kit/format/money';
import { formatPhoneDisplay } from '@/corvane/kit/format/phone-numbers';
import { formatDate } from '@/corvane/kit/format/written-dates';
import type { IconName } from '@/corvane/kit/icons/icon';
import { openMail, openWeb } from '@/corvane/kit/navigation/open-outside';
import { useRouter } from '@/corvane/kit/navigation/router';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { Card, FieldRow } from '@/corvane/kit/ui/card';
import { InfoRow } from '@/corvane/kit/ui/info-row';
import { LinkValue } from '@/corvane/kit/ui/link-value';
import { ListItem } from '@/corvane/kit/ui/list-item';
import { ProfileCard } from '@/corvane/kit/ui/profile-card';
import { PaddedContext } from '@/corvane/kit/ui/side-margins';
import { text } from '@/corvane/kit/ui/styles';
import { usePhoneCall } from '@/corvane/live/phone/use-phone-call';
import { stockText, type Material } from '@/corvane/production/inventory/material';
import { statusText } from '@/corvane/production/supplies/supply';

import type { Vendor } from './vendor';
import { addressOf, vendorInitials } from './vendor-texts';

export function VendorCards({ vendor }: { vendor: Vendor }) {
  const { id, name, description, workstation } = vendor;
  const place = workstation?.company_name;
  return (
    <>
      <ProfileCard
        avatar={<Avatar name={vendorInitials(vendor)} size={56} />}
        name={name || '—'}
        status={statusText(vendor)}
        chips={[`ID #${id ?? '-'}`, place]}
      />
      <Contact vendor={vendor} />
      <Address vendor={vendor} />
      {!!description && (
        <Card title="Description & Terms">
          <Text style={text.body}>{description}</Text>
        </Card>
      )}
      <People vendor={vendor} />
      <Products vendor={vendor} />
      <Links vendor={vendor} />
      <Card title="Details">
        <FieldRow label="Created" value={formatDate(vendor.created_at)} />
        <FieldRow label="Updated" value={formatDate(vendor.updated_at)} />
        {!!place && <FieldRow label="Workstation" value={place} />}
      </Card>
    </>
  );
}

type Props = { vendor: Vendor };

function Contact({ vendor: { name, email, phone, other } }: Props) {
  const call = usePhoneCall();
  return (
    <Card title="Contact Information">
      <ContactRow
        icon="mail-outline"
        label="Email"
        value={email}
        onPress={() => void openMail(email!)}
      />
      <ContactRow
        icon="call-outline"
        label="Phone"
        value={formatPhoneDisplay(phone)}
        onPress={() => call(phone, name ?? undefined)}
      />
      <InfoRow icon="information-circle-outline" label="Other" value={other} />
    </Card>
  );
}

type RowProps = { icon: IconName; label: string; value?: string | null; onPress: () => void };

const ContactRow = ({ icon, label, value, onPress }: RowProps) =>
  value ? (
    <InfoRow icon={icon} label={label} value={value} onPress={onPress} />
  ) : (
    <InfoRow icon={icon} label={label}>
      <Text style={text.muted}>—</Text>
    </InfoRow>
  );

function Address({ vendor }: Props) {
  const address = addressOf(vendor);
  if (!address) return null;
  return (
    <Card title="Address">
      {address.lines.map((line) => (
        <Text key={line} style={text.body}>
          {line}
        </Text>
      ))}
      {address.extra && <Text style={text.muted}>{address.extra}</Text>}
    </Card>
  );
}

function People({ vendor }: Props) {
  const contacts = recordsOf<NonNullable<Vendor['contacts']>[number]>(vendor.contacts);
  return (
    <Card title="Contacts">
      {contacts.length === 0 && <Text style={text.muted}>No contacts added</Text>}
      {contacts.map(({ id, name, email, phone }, i) => (
        <View key={id ?? i} style={styles.person}>
          <Avatar name={String(name || '').slice(0, 1)} size={36} />
          <View style={styles.texts}>
            <Text style={text.name}>{name || '-'}</Text>
            {!!email && <Text style={text.muted}>{email}</Text>}
            {!!phone && <Text style={text.muted}>{formatPhoneDisplay(phone)}</Text>}
          </View>
        </View>
      ))}
    </Card>
  );
}

function Products({ vendor }: Props) {
  const router = useRouter();
  const products = recordsOf<Material>(vendor.inventory);
  if (products.length === 0) return null;
  return (
    <Card title="Products Supplied" withRows>
      <PaddedContext value>
        {products.map((material) => (
          <ListItem
            key={material.id}
            icon="cube-outline"
            title={material.color || `Item #${material.id}`}
            subtitle={material.stock == null ? null : `Stock: ${stockText(material)}`}
            meta={formatMoney(material.price_per_unit)}
            onPress={() => router.push(`/inventory/${material.id}`)}
          />
        ))}
      </PaddedContext>
    </Card>
  );
}

const LINKS = [
  ['Website', 'website'],
  ['Instagram', 'instagram_link'],
  ['Facebook', 'facebook_link'],
] as const;

function Links({ vendor }: Props) {
  const links = LINKS.flatMap(([label, field]) => {
    const address = vendor[field];
    return address ? [{ label, address }] : [];
  });
  if (links.length === 0) return null;
  return (
    <Card title="Links">
      {links.map(({ label, address }) => (
        <FieldRow key={label} label={label}>
          <LinkValue
            text="Open"
            label={`Open ${label}`}
            icon="open-outline"
            onPress={() => void openWeb(address)}
          />
        </FieldRow>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  person: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingVertical: spacing.sm,
  },
  texts: { flex: 1, minWidth: 0 },
});
