/*
 * Shows a button with the chosen address, which unfolds a list of mailboxes below it. The choice
 * itself belongs to the parent: a tap on a row goes out through `onChoose` and returns as
 * `chosen`. Only whether the list is open is kept here. Without mailboxes, the list has a single
 * row that leads to the mail screen.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { Pressable, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import type { Buzon } from '@/workshop/mail/types';
import { ChoiceButton } from '@/workshop/ui/choice-button';

/**
 * An empty `chosen` means that no address has been picked yet; the button then receives
 * `undefined` instead.
 */
type Props = { mailboxes: Buzon[]; chosen: string; onChoose: (address: string) => void };

/** A picker for the public e-mail address of the business, which has to be one of its mailboxes. */
export function MailboxPicker({ mailboxes, chosen, onChoose }: Props) {
  const { C, st } = useThemeStyles(styles);
  const router = useRouter();
  const [open, setOpen] = useState(false);

  // A tap on the row that is already chosen also calls `onChoose`, with the same address, and
  // closes the list.
  const choose = (address: string) => {
    onChoose(address);
    setOpen(false);
  };

  // Rows are matched by address. If `chosen` is not among the mailboxes, the button still shows
  // it, but no row is marked. A mailbox with a display name shows the name in bold and the address
  // as a detail; without one, the address takes the place of the main text.
  return (
    <View style={st.picker}>
      <ChoiceButton
        label="Elegir correo del negocio"
        chosen={chosen || undefined}
        placeholder="Seleccionar correo"
        open={open}
        onPress={() => setOpen(!open)}
      />
      {open && (
        <View style={st.list}>
          {mailboxes.map(({ id, address, display_name }) => (
            <Pressable
              key={id}
              role="button"
              aria-selected={address === chosen}
              style={({ pressed }) => [st.row, (address === chosen || pressed) && st.chosen]}
              onPress={() => choose(address)}
            >
              {!!display_name && <AppText kind="strong">{display_name}</AppText>}
              <AppText kind={display_name ? 'detail' : 'body'}>{address}</AppText>
            </Pressable>
          ))}
          {!mailboxes.length && (
            <Pressable
              role="button"
              style={({ pressed }) => [st.row, pressed && st.chosen]}
              onPress={() => router.push('/taller/correo')}
            >
              <AppText kind="strong" style={{ color: C.accent }}>
                Crear un buzón →
              </AppText>
            </Pressable>
          )}
        </View>
      )}
    </View>
  );
}

/**
 * `overflow` clips the background of a marked first or last row to the rounded corners of the
 * list. `minHeight` keeps a row with only an address tall enough to tap.
 */
const styles = (C: Tema) =>
  ({
    picker: { gap: 8 },
    list: {
      overflow: 'hidden',
      borderRadius: 12,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.bg,
    },
    row: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 14, paddingVertical: 8 },
    chosen: { backgroundColor: C.accentSoft },
  }) as const;
