/*
 * Switches between two views of one value: an input with suggestions, and a card for the place
 * that was chosen. The parent owns the text, while the chosen place is kept only here. Choosing a
 * place sends its address up as the new text and shows the card; clearing the card empties both
 * and returns to the input.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';
import { FormField } from '@/corvane/kit/ui/forms/form-field';
import { LookupInput } from '@/corvane/kit/ui/forms/lookup-input';
import { IconButton } from '@/corvane/kit/ui/icon-button';

import { PlaceSuggestions } from './place-suggestions';
import type { PlaceSuggestion } from './places';
import { usePlaces } from './use-places';

type Props = { label?: string; value: string; onChangeText: (text: string) => void };

/** A text field for a place or address, with suggestions. Also accepts text that matches no place. */
export function PlacesAutocompleteField({ label, value, onChangeText }: Props) {
  // The parent gets only text, so a saved address shows as plain text in the input when the field
  // is mounted again. While a place is chosen, the card stays even if the parent changes `value`.
  const [chosen, setChosen] = useState<PlaceSuggestion | null>(null);
  // Called before the early return below, since hooks must run in the same order on each render.
  // The empty text while a place is chosen keeps its address, which is now `value`, from being
  // searched.
  const lookup = usePlaces(chosen ? '' : value, LOOKUP);

  if (chosen) {
    const clear = () => {
      setChosen(null);
      onChangeText('');
    };
    return (
      <FormField label={label}>
        <PlaceCard place={chosen} text={value} onClear={clear} />
      </FormField>
    );
  }

  // The address is preferred over the name: a diner with both is stored by its address, and one
  // without an address by its name.
  const choose = (place: PlaceSuggestion) => {
    setChosen(place);
    onChangeText(place.formatted_address || place.name || '');
  };
  return (
    <View style={lookup.places.length > 0 && styles.over}>
      <FormField label={label}>
        <PlaceSuggestions lookup={lookup} maxHeight={200} onChoose={choose}>
          <LookupInput
            icon="location-outline"
            busy={lookup.searching}
            value={value}
            onChangeText={onChangeText}
            placeholder="Search an address"
            aria-label={label ?? 'Search an address'}
            autoCapitalize="words"
          />
        </PlaceSuggestions>
      </FormField>
    </View>
  );
}

/**
 * A search needs three characters and a pause of 300 ms: "lu" is never sent, and "lume" is sent
 * once the typing rests.
 */
const LOOKUP = { from: 3, delay: 300 };

type CardProps = { place: PlaceSuggestion; text: string; onClear: () => void };

/**
 * The title falls back from the name to the address and then to the parent's text. The address has
 * its own line only below a name, so it isn't repeated.
 */
function PlaceCard({ place, text, onClear }: CardProps) {
  const { name, formatted_address: address } = place;
  return (
    <View style={styles.card}>
      <View style={styles.badge}>
        <Icon name="location-sharp" size={18} color={colors.text} />
      </View>
      <View style={styles.texts}>
        <Text style={styles.name} numberOfLines={1}>
          {name || address || text}
        </Text>
        {name && address ? (
          <Text style={styles.address} numberOfLines={2}>
            {address}
          </Text>
        ) : null}
      </View>
      <IconButton icon="close" label="Clear the place" onPress={onClear} />
    </View>
  );
}

const styles = StyleSheet.create({
  // The z-index keeps the fields below from covering the suggestions.
  over: { zIndex: 1 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.sm,
    paddingLeft: spacing.md,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface1,
  },
  badge: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: colors.surface4,
  },
  texts: { flex: 1, minWidth: 0 },
  name: { fontFamily: fonts.medium, fontSize: 15, lineHeight: 22, color: colors.text },
  address: { fontFamily: fonts.regular, fontSize: 13, lineHeight: 19, color: colors.textMuted },
});
