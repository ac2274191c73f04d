/*
 * Lays out a staff member's profile: photo, name and status at the top, then cards for contact,
 * access, pay and social links. Nearly everything is read from the one member passed in. The
 * company phone number is the exception and has a query of its own. Calls and e-mails don't rely
 * on what is on screen, but fetch the contact details again when a row is pressed.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { newest } from '@/core/api/change-record';
import { formatPhoneDisplay } from '@/corvane/kit/format/phone-numbers';
import { capitalised, joined } from '@/corvane/kit/format/words';
import { openWeb } from '@/corvane/kit/navigation/open-outside';
import { useRouter } from '@/corvane/kit/navigation/router';
import { useIsSuperAdmin } from '@/corvane/kit/session/roles';
import { colors, spacing, tabBarSpace } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import { useGlassTopBarHeight } from '@/corvane/kit/ui/glass-top-bar';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { InfoRow } from '@/corvane/kit/ui/info-row';
import { Pill } from '@/corvane/kit/ui/pill';
import { text } from '@/corvane/kit/ui/styles';
import { ActiveDot } from '@/corvane/people/active-dot';
import { useReach } from '@/corvane/records/contacts/use-reach';

import { fetchAdmin, fetchNumbersFor, numberOf } from './api';
import {
  fullName,
  isActive,
  memberEmail,
  memberText,
  memberTitle,
  roleName,
  workstationName,
  type TeamMember,
} from './member';
import { SOCIAL_SITES } from './social-sites';
import { useNumbersFor } from './use-team';
import { UserPhoto } from './user-photo';

export function UserProfile({ member }: { member: TeamMember }) {
  const router = useRouter();
  // The content scrolls beneath the top bar, so it makes room for it here. With a bar of 100 the
  // photo starts at 120 and the gradient ends at 168, halfway down a photo 96 high.
  const barHeight = useGlassTopBarHeight();
  const title = memberTitle(member);
  const headline = joined([roleName(member), workstationName(member)], '  ·  ');
  const active = isActive(member);
  // A member without a stored value gets no pill here, although the edit form starts them at
  // 'active'.
  const link = memberText(member, 'corvane_link');

  return (
    <ScrollView contentContainerStyle={styles.content}>
      <LinearGradient
        colors={[colors.surface4, colors.bg]}
        style={[styles.cover, { height: barHeight + 68 }]}
      />
      <View style={[styles.head, { paddingTop: barHeight + 20 }]}>
        <UserPhoto member={member} />
        <Text style={[text.title, styles.centred]}>{title}</Text>
        {!!headline && <Text style={[text.detail, styles.centred]}>{headline}</Text>}
        <View style={styles.badges}>
          <View style={styles.status}>
            <ActiveDot active={active} />
            <Text style={text.detail}>{active ? 'Active' : 'Inactive'}</Text>
          </View>
          {link && <Pill label={`Link ${capitalised(link)}`} />}
        </View>
        <Button
          title="Internal message"
          icon="chatbubble-ellipses"
          style={styles.message}
          onPress={() =>
            router.push({
              pathname: '/chat/[id]',
              params: { id: String(member.id), kind: 'direct', category: 'team', name: title },
            })
          }
        />
      </View>
      <Contact member={member} />
      <Access member={member} />
      <Compensation member={member} />
      <Social member={member} />
      <Text style={[text.small, styles.centred]}>User #{member.id}</Text>
    </ScrollView>
  );
}

function Contact({ member }: { member: TeamMember }) {
  const reach = useReach();
  const numbers = useNumbersFor(member.id);
  // While the numbers are loading, or if they couldn't be loaded, the empty list makes the member
  // count as having no company number.
  const companyNumber = numberOf(member.id, numbers.data ?? [])?.phone_number;
  const email = memberEmail(member);
  const phone = memberText(member, 'phone');

  // Fetches the current name, e-mail and phone: a colleague may have edited them since the profile
  // loaded.
  const byThemselves = async () => {
    const now = await newest(() => fetchAdmin(member.id), member);
    return { name: fullName(now), email: memberEmail(now), phone: memberText(now, 'phone') };
  };
  // The number may have been released or given to a colleague since the profile loaded, so the
  // holder is looked up again at the press. If the member no longer has one, `phone` is undefined.
  // The name comes from the loaded member, as this request only returns numbers.
  const atTheFirm = async () => {
    const now = await newest(() => fetchNumbersFor(member.id), numbers.data ?? []);
    return { name: fullName(member), phone: numberOf(member.id, now)?.phone_number };
  };
  return (
    <Card title="Contact">
      <InfoRow
        icon="business-outline"
        label="Company number"
        value={formatPhoneDisplay(companyNumber)}
        onPress={() => reach.call(atTheFirm)}
      />
      <InfoRow
        icon="mail-outline"
        label="Email"
        value={email}
        onPress={() => reach.mail(byThemselves)}
      />
      <InfoRow
        icon="call-outline"
        label="Phone"
        value={formatPhoneDisplay(phone)}
        onPress={() => reach.call(byThemselves)}
      />
      {!companyNumber && !email && !phone && <Text style={text.muted}>No contact info</Text>}
    </Card>
  );
}

function Access({ member }: { member: TeamMember }) {
  // Only the assigned workstations are listed and counted, and the primary one has its own row
  // above. The edit form adds an unlisted primary one to its selection: with 4 as primary and 5
  // assigned, this card counts one and the form two.
  const places = member.assigned_workstations ?? [];
  return (
    <Card title="Role & Access">
      <InfoRow icon="ribbon-outline" label="Role" value={roleName(member)} />
      <InfoRow
        icon="business-outline"
        label="Primary workstation"
        value={workstationName(member)}
      />
      {places.length > 0 && (
        <InfoRow icon="grid-outline" label={`Workstation access (${places.length})`}>
          <View style={styles.places}>
            {places.map(({ id, company_name }) => (
              <Pill key={id} label={company_name || `WS #${id}`} />
            ))}
          </View>
        </InfoRow>
      )}
    </Card>
  );
}

/** A member's pay, shown only to super admins. */
function Compensation({ member }: { member: TeamMember }) {
  const pay = memberText(member, 'hourly_pay');
  // The hook has to stay first in this condition. Behind the check for pay it would be skipped for
  // members without any, and React needs the same hooks to run on every render.
  if (!useIsSuperAdmin() || pay === null) return null;
  return (
    <Card title="Compensation">
      <InfoRow icon="cash-outline" label="Hourly pay" value={`$${pay}`} />
    </Card>
  );
}

function Social({ member }: { member: TeamMember }) {
  // Keeps the sites for which the member has a profile, since an empty array adds nothing in
  // flatMap. The member's own link replaces the site's `address`, so the button opens
  // 'instagram.com/owen', say, and not the site's front page.
  const links = SOCIAL_SITES.flatMap((site) => {
    const address = memberText(member, site.field);
    return address ? { ...site, address } : [];
  });
  // Leaves out the whole card, title included, if there are no links.
  if (links.length === 0) return null;
  return (
    <Card title="Social">
      <View style={styles.links}>
        {links.map(({ label, icon, address }) => (
          <IconButton
            key={label}
            icon={icon}
            label={label}
            circled
            onPress={() => void openWeb(address)}
          />
        ))}
      </View>
    </Card>
  );
}

/**
 * `cover` is positioned absolutely, so it takes up no room and the head, which is rendered after
 * it, is drawn on top. As part of the scrolled content it moves away with the rest.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: tabBarSpace },
  cover: { position: 'absolute', top: 0, left: 0, right: 0 },
  head: {
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.xl,
  },
  centred: { textAlign: 'center' },
  badges: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing.md },
  status: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  message: { alignSelf: 'stretch', marginTop: spacing.sm },
  places: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: spacing.xs },
  links: { flexDirection: 'row', gap: spacing.md, paddingVertical: spacing.xs },
});
