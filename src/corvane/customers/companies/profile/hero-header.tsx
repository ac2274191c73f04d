import { StyleSheet, View } from 'react-native';

import { useRouter } from '@/corvane/kit/navigation/router';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { usePhoneCall } from '@/corvane/live/phone/use-phone-call';
import type { Company, CompanyLocation } from '@/corvane/records/companies/company';
import { CompanyCard } from '@/corvane/records/companies/company-card';

type Props = { company: Company; site: CompanyLocation | null; onEdit: () => void };

/** Who it is, and the quickest ways to them. */
export function HeroHeader({ company, site, onEdit }: Props) {
  const router = useRouter();
  const call = usePhoneCall();
  const { phone } = company;
  const name = company.name ?? '';
  return (
    <CompanyCard
      company={company}
      location={site}
      onEdit={onEdit}
      footer={
        phone ? (
          <View style={styles.ways}>
            <Button
              title="Call"
              icon="call"
              kind="secondary"
              style={styles.way}
              onPress={() => call(phone, name)}
            />
            <Button
              title="Text"
              icon="chatbubble-ellipses"
              kind="secondary"
              style={styles.way}
              onPress={() =>
                router.push({ pathname: '/communications/[id]', params: { id: phone, name } })
              }
            />
          </View>
        ) : null
      }
    />
  );
}

const styles = StyleSheet.create({
  ways: { flexDirection: 'row', gap: spacing.sm },
  way: { flex: 1, minHeight: 44 },
});
