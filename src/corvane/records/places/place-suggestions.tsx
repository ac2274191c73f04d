/*
 * Wraps a text field and lays a scrolling list of places under it while the lookup has any. The
 * lookup belongs to the caller, and this code only reads its places and tells it when to hide or
 * show them. A touch anywhere in the wrapper brings the suggestions back, and a press on a row
 * puts them away before the caller hears of the choice.
 */
import { use, useEffect, useEffectEvent, useRef, type PropsWithChildren } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';
import { SheetContentContext } from '@/corvane/kit/ui/sheet-scroller';
import { text } from '@/corvane/kit/ui/styles';

import type { PlaceSuggestion } from './places';
import type { usePlaces } from './use-places';

type Props = PropsWithChildren<{
  /**
   * The caller runs `usePlaces` and passes the result, so it can use the same lookup for its own
   * layout, such as a busy sign on the input.
   */
  lookup: ReturnType<typeof usePlaces>;
  maxHeight: number;
  /** The icon before each suggested place. */
  icon?: IconName;
  /** An icon after each suggested place, which shows what a tap does. */
  endIcon?: IconName;
  onChoose: (place: PlaceSuggestion) => void;
}>;

/** Shows suggested places in a dropdown below the text field given as `children`. */
export function PlaceSuggestions(props: Props) {
  const { lookup, maxHeight, icon = 'location-sharp', endIcon, onChoose, children } = props;
  const { places, putAway, bringBack } = lookup;
  const open = places.length > 0;
  const field = useRef<View>(null);
  // An effect event calls the latest `bringUp` without being a dependency. The effect therefore
  // runs when the list opens or closes, not each time the suggestions change.
  const bringUp = useEffectEvent(use(SheetContentContext).bringUp);
  // Scroll the field up when suggestions appear, since the keyboard could hide them.
  useEffect(() => {
    // The wrapper is rendered whether or not the list is open, and refs are set before effects
    // run, so `current` isn't null here.
    if (open) bringUp(field.current!);
  }, [open]);

  // Runs in the capture phase, before the input or a row gets the touch. Returning false declines
  // the touch, so that they still receive it; true would make the wrapper take it.
  const touched = () => {
    bringBack();
    return false;
  };
  // `putAway` holds for the current text only. If `onChoose` changes the text that is looked up,
  // `usePlaces` forgets it and searches the new text, unless the caller stops the lookup as
  // `PlacesAutocompleteField` does.
  const choose = (place: PlaceSuggestion) => {
    putAway();
    onChoose(place);
  };
  return (
    <View ref={field} style={open && styles.open} onStartShouldSetResponderCapture={touched}>
      {children}
      {open && (
        <ScrollView
          nestedScrollEnabled
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
          style={[styles.list, { maxHeight }]}
        >
          {places.map((place) => (
            <PlaceRow
              key={place.place_id}
              place={place}
              icon={icon}
              endIcon={endIcon}
              onPress={() => choose(place)}
            />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

type RowProps = {
  place: PlaceSuggestion;
  icon: IconName;
  endIcon?: IconName;
  onPress: () => void;
};

/**
 * A place with only an address has it as the title, and the second line is left out so that it
 * doesn't appear twice.
 */
function PlaceRow({ place, icon, endIcon, onPress }: RowProps) {
  const { name, formatted_address: address } = place;
  return (
    <Pressable
      role="button"
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      onPress={onPress}
    >
      <Icon name={icon} size={18} color={colors.textMuted} />
      <View style={styles.texts}>
        <Text style={text.smallName} numberOfLines={1}>
          {name || address || 'Place'}
        </Text>
        {name && address ? (
          <Text style={styles.address} numberOfLines={1}>
            {address}
          </Text>
        ) : null}
      </View>
      {endIcon && <Icon name={endIcon} size={18} color={colors.textSecondary} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  open: { zIndex: 1 },
  list: {
    position: 'absolute',
    top: '100%',
    left: 0,
    right: 0,
    marginTop: spacing.xs,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface3,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 52,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
  },
  pressed: { backgroundColor: colors.surface4 },
  texts: { flex: 1, minWidth: 0 },
  address: { fontFamily: fonts.regular, fontSize: 12.5, lineHeight: 18, color: colors.textMuted },
});
