/*
 * Shows the photos chosen for a design request as a row of tiles that scrolls sideways, followed
 * by a tile for adding one. The parent owns the list: adding and removing both build a new array
 * and pass it to `onChange`, and nothing is uploaded here. While the surrounding form is saving,
 * the tiles are disabled and the row is dimmed.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { use } from 'react';
import { Pressable, ScrollView, View } from 'react-native';

import { showAlert } from '@/core/device/dialogs';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { choosePictures } from '@/core/ui/choose-pictures';
import { FieldLabel } from '@/core/ui/field-label';
import { SavingContext } from '@/core/ui/saving-context';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { MOST_PHOTOS } from './new-request';

type Props = {
  /** The URIs of photos on this device. */
  photos: string[];
  /**
   * Gets the complete new list, not just the photo that was added or removed.
   */
  onChange: (photos: string[]) => void;
};

/** The photos of a new design request. A tap on a photo removes it. */
export function ReferencePhotos({ photos, onChange }: Props) {
  const { C, st } = useThemeStyles(styles);
  // Comes from the context and not from a prop, so the form doesn't have to pass it on.
  const saving = use(SavingContext);
  const { run } = useOneAtATime();

  const add = async () => {
    try {
      // Only the first picture is taken, so the list grows by one at a time and can't skip past
      // the limit. An empty result leaves the list as it is.
      const [chosen] = await choosePictures({ quality: 0.8 });
      if (chosen) onChange([...photos, chosen.uri]);
    } catch {
      // The photos chosen earlier stay, since `onChange` comes last in the `try` block.
      showAlert('No se pudo abrir la foto', 'Intenta de nuevo.');
    }
  };

  // A photo is identified by its URI, both as the key and for its removal; the index serves only
  // the spoken label, where it counts from 1. With 7 photos the add tile is still there, and the
  // eighth makes it disappear.
  return (
    <View style={st.group}>
      <FieldLabel text="Fotos de referencia" />
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={[st.strip, saving && st.saving]}
        contentContainerStyle={st.photos}
      >
        {photos.map((uri, i) => (
          <Pressable
            key={uri}
            role="button"
            aria-label={`Quitar foto ${i + 1}`}
            disabled={saving}
            style={({ pressed }) => [st.tile, pressed && st.pressed]}
            onPress={() => onChange(photos.filter((photo) => photo !== uri))}
          >
            <Image source={uri} contentFit="cover" style={st.photo} />
            <View style={st.cross}>
              <Ionicons name="close" size={14} color="#fff" aria-hidden />
            </View>
          </Pressable>
        ))}
        {photos.length < MOST_PHOTOS && (
          <Pressable
            role="button"
            aria-label="Agregar foto"
            disabled={saving}
            style={({ pressed }) => [st.tile, st.add, pressed && st.pressed]}
            onPress={() => void run(add)}
          >
            <Ionicons name="add" size={28} color={C.accent} aria-hidden />
          </Pressable>
        )}
      </ScrollView>
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    group: { gap: 8 },
    // Lets the photos scroll up to the edges of the sheet, across its padding.
    strip: { flexGrow: 0, marginHorizontal: -16 },
    saving: { opacity: 0.6 },
    photos: { gap: 10, paddingHorizontal: 16 },
    tile: { width: 84, height: 84, overflow: 'hidden', borderRadius: 12, backgroundColor: C.card },
    pressed: { opacity: 0.6 },
    photo: { flex: 1 },
    cross: {
      position: 'absolute',
      top: 5,
      right: 5,
      padding: 3,
      borderRadius: 10,
      backgroundColor: 'rgba(0, 0, 0, 0.65)',
    },
    add: {
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderStyle: 'dashed',
      borderColor: C.border,
    },
  }) as const;
