/*
 * Shows where a company is, or an invitation to add an address if it has no location. The card
 * derives its address, title and coordinates once and then decides from them which parts to draw.
 * Missing data therefore shortens the card instead of leaving blank lines in it.
 */
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import { Pill } from '@/corvane/kit/ui/pill';
import { text } from '@/corvane/kit/ui/styles';
import type { CompanyLocation } from '@/corvane/records/companies/company';
import { LocationMapPreview } from '@/corvane/records/companies/location-map-preview';
import { coordinatesOf, openInMaps, siteAddress } from '@/corvane/records/companies/site-place';

import { EmptyState } from './empty-state';

/**
 * Only a null `site` leads to the empty state. A location without an address or coordinates still
 * gets a card.
 */
export const LocationTab = ({ site }: { site: CompanyLocation | null }) =>
  site ? (
    <LocationCard loc={site} isActive />
  ) : (
    <EmptyState
      icon="location-outline"
      title="No location set"
      text="Add an address in Edit to see it on the map."
    />
  );

/**
 * `isActive` adds the stronger border and the "Active" pill, and is off unless the caller sets it.
 */
type Props = { loc: CompanyLocation; isActive?: boolean };

/** One location of a company: its map, its address and a button that opens a maps app. */
export function LocationCard({ loc, isActive = false }: Props) {
  const address = siteAddress(loc);
  // The first non-empty value wins. With no names and the address "12 Main St", the title becomes
  // "12 Main St", and the address line below is left out because it would repeat the title.
  const title = loc.name || loc.google_business_name || address || 'Location';
  const spot = coordinatesOf(loc);
  // Either coordinates or an address is enough for the map and the Maps button. Without both, just
  // the row with the title remains.
  const isSomewhere = !!spot || !!address;
  return (
    <Card style={[styles.card, isActive && styles.active]}>
      {isSomewhere && (
        <LocationMapPreview
          latitude={spot?.latitude}
          longitude={spot?.longitude}
          address={address}
          pinZoom={16}
          style={styles.map}
        />
      )}
      <View style={styles.row}>
        <Icon name="location" size={18} color={colors.textSecondary} />
        <View style={styles.texts}>
          <Text style={text.name} numberOfLines={2}>
            {title}
          </Text>
          {address !== '' && address !== title && (
            <Text style={text.muted} numberOfLines={2}>
              {address}
            </Text>
          )}
          {spot && (
            <Text style={text.muted}>
              {`${spot.latitude.toFixed(5)}, ${spot.longitude.toFixed(5)}`}
            </Text>
          )}
        </View>
        {isActive && <Pill label="Active" />}
      </View>
      {isSomewhere && (
        <Button
          title="Open in Maps"
          icon="navigate-outline"
          kind="secondary"
          onPress={() => void openInMaps(loc)}
        />
      )}
    </Card>
  );
}

/**
 * `minWidth: 0` lets the text column shrink, so that long texts wrap or are cut instead of pushing
 * the pill out of the row.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.md, paddingHorizontal: spacing.md },
  active: { borderColor: colors.borderStrong },
  map: { height: 200 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.sm },
  texts: { flex: 1, minWidth: 0, gap: 2 },
});
