/*
 * Shows a company as a profile card built from two optional records, the company and one of its
 * locations. The address, phone number and creation date become facts, and those without text are
 * left out. The category draws on both records, the picture on the company alone. The only state
 * is in the picture, which remembers a URL that failed to load.
 */
import { Image } from 'expo-image';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { formatDate } from '@/corvane/kit/format/dates';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, radius } from '@/corvane/kit/theme/tokens';
import type { CardFact } from '@/corvane/kit/ui/fact-row';
import { ProfileCard } from '@/corvane/kit/ui/profile-card';

import type { Company, CompanyLocation } from './company';
import { companyCategory, companyPicture, postalAddress } from './company-texts';

type Props = {
  company?: Company | null;
  /** The company location to show. */
  location?: CompanyLocation | null;
  onPress?: () => void;
  onEdit?: () => void;
  footer?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** The card that shows a company, the same on every screen. */
export function CompanyCard({ company, location, onPress, onEdit, footer, style }: Props) {
  // This date is the location's, not the company's. If it formats to nothing, `&&` below passes
  // that on and the fact is filtered out.
  const created = formatDate(location?.created_at);
  // The location's copy of the company supplies the phone only if the first one is null or
  // missing. An empty string in `company.phone` ends the chain, and the phone fact is dropped.
  const facts: CardFact[] = [
    { icon: 'location-outline', text: postalAddress(location) },
    {
      icon: 'call-outline',
      text: company?.phone ?? location?.company?.phone ?? '',
      iconSize: 13,
    },
    { icon: 'calendar-outline', text: created && `Created ${created}`, iconSize: 13 },
  ];
  return (
    <ProfileCard
      avatar={<Picture url={companyPicture(company)} />}
      name={company?.name || 'Unnamed Company'}
      status={company?.status}
      chips={[companyCategory(company, location)]}
      meta={facts.filter(({ text }) => text)}
      actions={
        onEdit && [{ icon: 'pencil-outline', accessibilityLabel: 'Edit company', onPress: onEdit }]
      }
      footer={footer}
      onPress={onPress}
      style={style}
    />
  );
}

function Picture({ url }: { url?: string }) {
  // Keeps the failed URL instead of a flag, so a different `url` is tried at once. After a.png
  // fails, a.png gives the icon, but b.png is loaded.
  const [failedUrl, setFailedUrl] = useState<string>();
  if (url && url !== failedUrl) {
    return (
      <Image
        source={url}
        style={styles.picture}
        contentFit="cover"
        transition={120}
        recyclingKey={url}
        onError={() => setFailedUrl(url)}
      />
    );
  }
  return (
    <View style={[styles.picture, styles.empty]}>
      <Icon name="business-outline" size={22} color={colors.textSecondary} />
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { width: 48, height: 48, borderRadius: radius.sm, backgroundColor: colors.surface3 },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.borderSubtle,
  },
});
