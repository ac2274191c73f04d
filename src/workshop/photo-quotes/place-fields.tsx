import { useState } from 'react';
import { View } from 'react-native';

import { Button } from '@/core/ui/button';

import { HeaderField } from './header-field';

type Place = { city: string; country: string };
type Props = Place & {
  /** Whether the city and the country are still being loaded from the user's profile. */
  loading: boolean;
  onChange: (part: Partial<Place>) => void;
};

/**
 * The workshop's city and country, on which the prices depend. Shown in one line. The fields open
 * on a tap, or if the city or the country is missing.
 */
export function PlaceFields({ city, country, loading, onChange }: Props) {
  const [isOpen, setOpen] = useState(false);
  const place = [city, country].filter(Boolean).join(', ') || 'Agregar ubicación';
  const change = (part: Partial<Place>) => {
    // Keep the fields open. Otherwise they would close at the first letter of the missing value.
    setOpen(true);
    onChange(part);
  };

  return (
    <View style={styles.place}>
      <Button
        kind="quiet"
        icon="location-outline"
        title={`${place} · Editar`}
        style={styles.line}
        onPress={() => setOpen(!isOpen)}
      />
      {(isOpen || (!loading && (!city || !country))) && (
        <View style={styles.fields}>
          <HeaderField
            label="Ciudad"
            value={city}
            onChange={(text) => change({ city: text })}
            style={styles.field}
          />
          <HeaderField
            label="País"
            value={country}
            onChange={(text) => change({ country: text })}
            style={styles.field}
          />
        </View>
      )}
    </View>
  );
}

const styles = {
  place: { gap: 8 },
  line: { alignSelf: 'flex-start' },
  fields: { flexDirection: 'row', gap: 12 },
  field: { flex: 1, minWidth: 0 },
} as const;
