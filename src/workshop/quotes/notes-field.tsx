import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable } from 'react-native';

import { useAppTheme } from '@/core/theme/theme-provider';
import { AppText } from '@/core/ui/app-text';
import { Campo } from '@/core/ui/text-field';

type Props = { notes: string; onChange: (notes: string) => void };

/** The notes of a quote. Collapsed until the user opens them, since few quotes have any. */
export function NotesField({ notes, onChange }: Props) {
  const C = useAppTheme();
  const [open, setOpen] = useState(false);
  return (
    <>
      <Pressable
        role="button"
        aria-expanded={open}
        style={({ pressed }) => [styles.toggle, pressed && styles.pressed]}
        onPress={() => setOpen(!open)}
      >
        <AppText kind="muted">{`Más opciones${!open && notes ? ' · Con notas' : ''}`}</AppText>
        <Ionicons
          name={open ? 'chevron-up' : 'chevron-down'}
          size={18}
          color={C.muted}
          aria-hidden
        />
      </Pressable>
      {/* The field may open below the visible area. The focus scrolls it into view. */}
      {open && (
        <Campo etiqueta="Notas · opcional" valor={notes} onChange={onChange} multilinea autoFocus />
      )}
    </>
  );
}

const styles = {
  toggle: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44, marginVertical: -8 },
  pressed: { opacity: 0.6 },
} as const;
