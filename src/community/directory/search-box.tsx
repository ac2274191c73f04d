/*
 * Draws a search field with a magnifier and, once there is text, a button that clears it. The text
 * belongs to the caller: typing and clearing both go through `onChange`, and the field shows what
 * comes back as `text`. Only the focus is kept here.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, TextInput, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

type Props = { text: string; onChange: (text: string) => void };

export function SearchBox({ text, onChange }: Props) {
  const { C, st } = useThemeStyles(styles);
  // Colours the border of the surrounding box, since the input's own outline has no width.
  const [focused, setFocused] = useState(false);
  // `!!text` gives false for an empty text. A bare empty string would itself become a child of the
  // `View`, where React Native expects text to be inside a `Text`.
  return (
    <View style={[st.inputBox, focused && st.active]}>
      <Ionicons name="search" size={18} color={C.muted} aria-hidden />
      <TextInput
        style={st.field}
        value={text}
        onChangeText={onChange}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        aria-label="Buscar tapiceros"
        placeholder="Nombre, ciudad o especialidad"
        placeholderTextColor={C.muted}
        autoCorrect={false}
        enterKeyHint="search"
      />
      {!!text && (
        <Pressable
          role="button"
          aria-label="Limpiar búsqueda"
          onPress={() => onChange('')}
          style={({ pressed }) => [st.clear, pressed && st.pressed]}
        >
          <Ionicons name="close-circle" size={20} color={C.muted} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * The box is 48 high with a border of 1 on each side, which leaves 46 inside, so the clear
 * button's touch area of 44 fits.
 */
const styles = (C: Tema) =>
  ({
    inputBox: {
      flexDirection: 'row',
      alignItems: 'center',
      height: 48,
      paddingLeft: 14,
      borderRadius: 12,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
    },
    active: { borderColor: C.accent },
    field: {
      flex: 1,
      height: '100%',
      // Android would add its own, and cut off large letters.
      paddingVertical: 0,
      paddingHorizontal: 10,
      fontSize: 16,
      color: C.text,
      // The box around it shows the focus.
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
    clear: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    pressed: { opacity: 0.5 },
  }) as const;
