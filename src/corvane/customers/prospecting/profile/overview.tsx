/*
 * Sums up a lead in a column of cards: its Google Places data, sales intelligence, other platforms
 * and the firm's own account. Each card takes the whole lead and picks its fields. The Google and
 * platform cards leave themselves out when the fields they test are empty, while the account card
 * is always drawn. This component only reads the lead and keeps no state.
 */
import { StyleSheet, Text, View } from 'react-native';

import { formatNumberAs } from '@/core/format/formatters';
import type { ProspectLead } from '@/corvane/customers/prospecting/prospect';
import { formatDate } from '@/corvane/kit/format/dates';
import { titled, joined } from '@/corvane/kit/format/words';
import { openWeb } from '@/corvane/kit/navigation/open-outside';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import { Pill } from '@/corvane/kit/ui/pill';
import { text } from '@/corvane/kit/ui/styles';
import { usePhoneCall } from '@/corvane/live/phone/use-phone-call';

import { Fact } from './fact';
import { mapLink, rated } from './lead-texts';
import { SalesIntelCard } from './sales-intel-card';
import type { LeadTabProps } from './tab-props';

export function Overview({ lead }: LeadTabProps) {
  return (
    <View style={styles.tab}>
      <GooglePlaces lead={lead} />
      <SalesIntelCard lead={lead} />
      <OtherPlatforms lead={lead} />
      <Account lead={lead} />
    </View>
  );
}

type LeadProps = { lead: ProspectLead };

/**
 * Limits how many type pills the Google card draws, so a long list doesn't fill the card. The
 * first eight in the stored order are kept.
 */
const MOST_TYPES = 8;

function GooglePlaces({ lead }: LeadProps) {
  const { company_name, phone, website, rating, reviews_count, price_level } = lead;
  const call = usePhoneCall();
  // Null if the lead has neither a stored page nor a full pair of coordinates, in which case the
  // map button is left out.
  const map = mapLink(lead);
  const types = lead.google_types ?? [];
  const address = joined([lead.address, lead.city, lead.state, lead.zip]);
  // Runs after the hook above, since React needs the same hooks to be called on every render.
  if (!rating && !map && !types.length && !address) return null;
  // The price level becomes a row of dollar signs: 3 gives "$$$". `Math.max` turns a level of 0
  // into one sign instead of an empty pill, and keeps `repeat` from throwing on a negative number.
  // With a rating of 4.5 and 1200 reviews, the other pill reads "★ 4.5 · 1,200 reviews".
  return (
    <Card title="Google Places">
      <View style={styles.pills}>
        {rating != null && (
          <Pill label={rated(rating, reviews_count, (count) => `${count} reviews`)} />
        )}
        {price_level != null && <Pill label={'$'.repeat(Math.max(1, price_level))} />}
      </View>
      <Fact label="Address" value={address} />
      <Fact label="Phone" value={phone} onPress={() => call(phone, company_name ?? undefined)} />
      <Fact label="Website" value={website} onPress={() => void openWeb(website!)} />
      {map && (
        <Button
          title="Open in Google Maps"
          icon="navigate-outline"
          style={styles.map}
          onPress={() => void openWeb(map)}
        />
      )}
      <View style={styles.pills}>
        {types.slice(0, MOST_TYPES).map((type) => (
          <Pill key={type} label={titled(type)} />
        ))}
      </View>
    </Card>
  );
}

function OtherPlatforms({ lead }: LeadProps) {
  const { yelp_url, yelp_rating, yelp_reviews, tripadvisor_rank } = lead;
  const { instagram_followers, facebook_followers } = lead;
  // Gives `false` for a missing count, which `|| null` turns into a value that `Fact` accepts and
  // hides. A count of 0 still gives a text.
  const followers = (count?: number | null) =>
    count != null && `${formatNumberAs(count)} followers`;
  // Tests for truthy values, so a follower count of 0 isn't enough to bring up the card. Once
  // another field does, that 0 is shown as a fact.
  const isAnywhere =
    yelp_url || yelp_rating || tripadvisor_rank || instagram_followers || facebook_followers;
  if (!isAnywhere) return null;
  // Yelp needs either a link or a rating. A link alone reads "Profile", and a rating alone is
  // plain text, because `onPress` is then undefined.
  return (
    <Card title="Other platforms">
      {(!!yelp_url || yelp_rating != null) && (
        <Fact
          label="Yelp"
          value={yelp_rating == null ? 'Profile' : rated(yelp_rating, yelp_reviews)}
          onPress={yelp_url ? () => void openWeb(yelp_url) : undefined}
        />
      )}
      <Fact label="TripAdvisor" value={tripadvisor_rank} />
      <Fact label="Instagram" value={followers(instagram_followers) || null} />
      <Fact label="Facebook" value={followers(facebook_followers) || null} />
    </Card>
  );
}

/** The firm's history with a restaurant, such as the number of orders and the revenue. */
function Account({ lead }: LeadProps) {
  const { corvane_status, corvane_contact_notes } = lead;
  // Revenue is shown in thousands with one decimal: 12345 becomes "$12.3K". A missing total counts
  // as 0 and gives "$0.0K".
  const revenue = ((lead.corvane_total_revenue ?? 0) / 1000).toFixed(1);
  // Orders and quotes go in without a default, so a missing count leaves its figure blank while a
  // real 0 is shown as 0.
  return (
    <Card title="Corvane account">
      <View style={styles.metrics}>
        <Metric label="Status" value={corvane_status && titled(corvane_status)} />
        <Metric label="Orders" value={lead.corvane_order_count} />
        <Metric label="Quotes" value={lead.corvane_quote_count} />
        <Metric label="Revenue" value={`$${revenue}K`} />
      </View>
      <Fact label="Last contact" value={formatDate(lead.corvane_last_contact)} />
      {!!corvane_contact_notes && <Text style={text.detail}>{corvane_contact_notes}</Text>}
    </Card>
  );
}

/**
 * Uses `??` so that only null and undefined turn into a blank. Four of these share the row
 * equally, and a long figure shrinks to fit its column instead of wrapping.
 */
const Metric = ({ label, value }: { label: string; value?: string | number | null }) => (
  <View style={styles.metric}>
    <Text style={styles.figure} numberOfLines={1} adjustsFontSizeToFit>
      {value ?? ' '}
    </Text>
    <Text style={text.small}>{label}</Text>
  </View>
);

const styles = StyleSheet.create({
  tab: { paddingTop: spacing.sm },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, marginVertical: spacing.xs },
  map: { marginVertical: spacing.sm },
  metrics: { flexDirection: 'row', gap: spacing.sm, marginVertical: spacing.sm },
  metric: { flex: 1, minWidth: 0, alignItems: 'center' },
  figure: {
    // Keeps the row's height if there is no figure to show.
    minHeight: 22,
    fontFamily: fonts.semibold,
    fontSize: 15,
    lineHeight: 22,
    color: colors.text,
  },
});
