/*
 * Shows what is known about one contact of a lead: avatar and tags on top, then facts, job and
 * school history, and buttons to reach the person. `LeadContactCard` prepares the texts and the
 * call handler, while `Fact` and `Lines` drop out when they have nothing to show. `Ways` offers a
 * button only if the contact has the field that the button needs.
 */
import { StyleSheet, Text, View } from 'react-native';

import { openLink } from '@/core/device/links';
import type { ProspectContact } from '@/corvane/customers/prospecting/prospect';
import { titled, joined } from '@/corvane/kit/format/words';
import { openMail, openWeb } from '@/corvane/kit/navigation/open-outside';
import { useRouter } from '@/corvane/kit/navigation/router';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import { Pill } from '@/corvane/kit/ui/pill';
import { text } from '@/corvane/kit/ui/styles';
import { dialable } from '@/corvane/live/phone/call-from';
import { usePhoneCall } from '@/corvane/live/phone/use-phone-call';

import { Fact } from './fact';

type Props = { contact: ProspectContact };

/** A person at a restaurant, who isn't necessarily in the firm's contacts. */
export function LeadContactCard({ contact }: Props) {
  const { name, headline, photo_url, seniority, email, phone, linkedin, twitter_url } = contact;
  const { departments, employment_history, education } = contact;
  const call = usePhoneCall();
  // Shared by the phone row and the Call button, so both start a call in the same way. Each of
  // them appears only with a phone number.
  const callThem = () => call(phone, name ?? undefined);
  // Only the first two words supply initials: "Ana Maria Lopez" gives A and M. Without a name,
  // `first` is an empty string and `second` is undefined, hence the `?.` where they are read.
  const [first, second] = (name ?? '').trim().split(/\s+/);
  // Empty tags are filtered out here, so `tag!` holds where the pills are drawn.
  const tags = [roleOf(contact), seniority].filter((tag) => !!tag);

  // Keeps the first four jobs in the order they arrive, without sorting them. A current job as
  // "Chef" at "Harbor Grill" reads "Chef · Harbor Grill  (current)".
  const jobs = (employment_history ?? [])
    .slice(0, 4)
    .map(({ title, organization_name, current }) => {
      const job = joined([title, organization_name], ' · ');
      return current ? `${job}  (current)` : job;
    });
  const schools = (education ?? [])
    .slice(0, 3)
    .map(({ school_name, degree, field_of_study }) =>
      joined([school_name, degree, field_of_study], ' · '),
    );
  // For the two web profiles, `&& 'Profile'` shows a short word instead of the URL. A missing link
  // passes through as it is, so `Fact` hides the row.
  return (
    <Card>
      <View style={styles.head}>
        <Avatar
          size={48}
          name={first?.charAt(0)}
          lastname={second?.charAt(0)}
          imageUrl={photo_url}
          filled
        />
        <View style={styles.texts}>
          <Text style={text.name} numberOfLines={1}>
            {name}
          </Text>
          {!!headline && (
            <Text style={text.muted} numberOfLines={2}>
              {headline}
            </Text>
          )}
          <View style={styles.tags}>
            {tags.map((tag, i) => (
              <Pill key={i} label={titled(tag!)} />
            ))}
          </View>
        </View>
      </View>
      <Fact label="Email" value={email} onPress={() => void openMail(email!)} />
      <Fact label="Phone" value={phone} onPress={callThem} />
      <Fact
        label="LinkedIn"
        value={linkedin && 'Profile'}
        onPress={() => void openWeb(linkedin!)}
      />
      <Fact
        label="Twitter"
        value={twitter_url && 'Profile'}
        onPress={() => void openWeb(twitter_url!)}
      />
      <Fact label="Location" value={joined([contact.city, contact.state, contact.country])} />
      <Fact label="Departments" value={departments?.join(', ')} />
      <Lines heading="Employment" lines={jobs} />
      <Lines heading="Education" lines={schools} />
      <Ways contact={contact} onCall={callThem} />
    </Card>
  );
}

/**
 * Takes the first that applies: the stored role, then primary contact, then decision maker. A
 * person without a role who is both of the latter is tagged "Primary contact" only.
 */
const roleOf = ({ role, is_primary, is_decision_maker }: ProspectContact) =>
  role || (is_primary && 'Primary contact') || (is_decision_maker && 'Decision maker') || null;

/**
 * Yields `false` for an empty list, so the heading doesn't appear alone. The index is the key
 * because two lines can have the same text.
 */
const Lines = ({ heading, lines }: { heading: string; lines: string[] }) =>
  lines.length > 0 && (
    <View style={styles.lines}>
      <Text style={text.caption} role="heading">
        {heading}
      </Text>
      {lines.map((line, i) => (
        <Text key={i} style={text.detail}>
          {line}
        </Text>
      ))}
    </View>
  );

/** Shortcuts to contact the person. */
function Ways({ contact, onCall }: Props & { onCall: () => void }) {
  // The CRM button depends on `person_id`, since its route is built from that id and not from the
  // `id` of the contact.
  const { person_id, phone, email } = contact;
  const router = useRouter();
  // `as const` keeps `kind` as the literal 'secondary' instead of widening it to any string, so it
  // still fits the button's prop when spread.
  const common = { kind: 'secondary', compact: true } as const;
  return (
    <View style={styles.ways}>
      {!!phone && <Button {...common} title="Call" icon="call-outline" onPress={onCall} />}
      {!!phone && (
        <Button
          {...common}
          title="Text"
          icon="chatbubble-outline"
          onPress={() => void openLink(`sms:${dialable(phone)}`)}
        />
      )}
      {!!email && (
        <Button
          {...common}
          title="Email"
          icon="mail-outline"
          onPress={() => void openMail(email)}
        />
      )}
      {!!person_id && (
        <Button
          {...common}
          title="Open in CRM"
          icon="open-outline"
          onPress={() => router.push(`/contacts/${person_id}`)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: spacing.md, marginVertical: spacing.xs },
  texts: { flex: 1, minWidth: 0 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs, marginTop: spacing.xs },
  lines: { gap: 2, marginTop: spacing.sm },
  ways: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, marginTop: spacing.md },
});
