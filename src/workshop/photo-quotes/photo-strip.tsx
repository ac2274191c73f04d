/*
 * Lays out square thumbnails in wrapping rows, with a tile at the end that asks for more photos.
 * It holds no state: both buttons report to the parent, which sends back a new list.
 * `SavingContext` switches all of these buttons off at once.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { use } from 'react';
import { Pressable, Text, View } from 'react-native';

import type { PickedFile } from '@/core/device/files';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { SavingContext } from '@/core/ui/saving-context';

type Props = {
  /**
   * Shown in this order. The same uri may occur twice, which is why the keys also contain the
   * position.
   */
  photos: PickedFile[];
  /** The number of the line that the photos belong to, from 1. */
  line: number;
  /**
   * Has no limit here: the tile stays however many photos there are, so the caller must enforce
   * the maximum.
   */
  onAdd: () => void;
  /**
   * Gets the same object that is in `photos`, so the caller can find it by identity.
   */
  onRemove: (photo: PickedFile) => void;
};

/** The photos of one line of the quote, with buttons to add and remove photos. */
export function PhotoStrip({ photos, line, onAdd, onRemove }: Props) {
  const { C, st } = useThemeStyles(styles);
  // True while the buttons must not react. The add tile is then dimmed as well, while a remove
  // button fades only when pressed.
  const off = use(SavingContext);
  return (
    <View style={st.strip}>
      {photos.map((photo, i) => (
        <View key={`${photo.uri} ${i}`} style={st.square}>
          <Image source={photo.uri} contentFit="cover" style={st.photo} />
          <Pressable
            role="button"
            aria-label={`Quitar foto ${i + 1} de partida ${line}`}
            disabled={off}
            hitSlop={{ top: 8, right: 8, bottom: 12, left: 12 }}
            style={({ pressed }) => [st.remove, pressed && st.pressed]}
            onPress={() => onRemove(photo)}
          >
            <Ionicons name="close" size={16} color="#fff" />
          </Pressable>
        </View>
      ))}
      <Pressable
        role="button"
        aria-label={`Agregar fotos a partida ${line}`}
        disabled={off}
        style={({ pressed }) => [st.square, st.tile, (pressed || off) && st.pressed]}
        onPress={onAdd}
      >
        <Ionicons name="camera-outline" size={24} color={C.accent} />
        <Text style={st.tileText}>Fotos</Text>
      </Pressable>
    </View>
  );
}

/**
 * Four squares take 90.4% of the row, which leaves 9.6% for three gaps of 8. In a strip 330 wide,
 * a square is about 74.6, and four with their gaps take about 322. Above roughly 425 the limit of
 * 96 applies, so from 512 on a fifth square fits. The remove button measures 26, and its `hitSlop`
 * adds 20 each way for a touch area of 46, so check that too if sizes change.
 */
const styles = (C: Tema) =>
  ({
    strip: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
    // Four photos per row.
    square: { width: '22.6%', maxWidth: 96, aspectRatio: 1 },
    photo: { flex: 1, borderRadius: 12, backgroundColor: C.border },
    remove: {
      position: 'absolute',
      top: 4,
      right: 4,
      width: 26,
      height: 26,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 13,
      backgroundColor: 'rgba(0, 0, 0, 0.65)',
    },
    pressed: { opacity: 0.5 },
    tile: {
      alignItems: 'center',
      justifyContent: 'center',
      gap: 4,
      borderRadius: 12,
      borderWidth: 1,
      borderStyle: 'dashed',
      borderColor: C.accent,
    },
    tileText: { fontSize: 13, fontWeight: '600', color: C.accent },
  }) as const;
