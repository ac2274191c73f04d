/*
 * Shows a client's phone numbers, e-mail addresses and postal address in one card. Phones and
 * e-mails pass through the same helper, which differs only in how it reads the rows, the icon and
 * the link it builds. A tap looks up the client again before it opens the link.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, View } from 'react-native';

import { newest } from '@/core/api/change-record';
import { showAlert } from '@/core/device/dialogs';
import { openLink } from '@/core/device/links';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import type { IconName } from '@/core/ui/icon-name';
import { DocumentCard } from '@/workshop/documents/document-card';
import { clientes } from '@/workshop/records/resources';
import type { Cliente } from '@/workshop/records/types';

import { callAddress, emailsOf, mailAddress, phonesOf } from './contact';

/** A client's contact details. A tap calls the phone number or writes to the e-mail address. */
export function ContactCard({ client }: { client: Cliente }) {
  // `rowsOf` reads both the client shown and the refetched one, so a position means the same in
  // both lists.
  const lines = (rowsOf: typeof phonesOf, icon: IconName, addressOf: (row: string) => string) =>
    rowsOf(client).map((row, i) => {
      const open = async () => {
        // Refetch first: the number or address may have been corrected since it was loaded.
        const now = rowsOf(await newest(() => clientes.ver(client.id), client));
        // The tapped text is used if the client still has it, even at another position. Otherwise
        // the entry now at its position counts as the correction: with '1' and '2' shown but '1'
        // and '5' now stored, a tap on '2' reaches '5'. If nothing is at that position any more,
        // the tapped text is used after all.
        const reached = now.includes(row) ? row : (now[i] ?? row);
        if (await openLink(addressOf(reached))) return;
        showAlert('No se pudo abrir', 'No hay una aplicación disponible para este contacto.');
      };
      return <ContactLine key={i} icon={icon} text={row} onPress={() => void open()} />;
    });
  const contacts = [
    ...lines(phonesOf, 'call-outline', callAddress),
    ...lines(emailsOf, 'mail-outline', mailAddress),
  ];
  // The text for no contact details looks at phones and e-mails only, so it can stand above a
  // postal address.
  return (
    <DocumentCard label="CONTACTO">
      {contacts}
      {!contacts.length && <AppText kind="muted">Sin datos de contacto</AppText>}
      {!!client.direccion && <Address text={client.direccion} />}
    </DocumentCard>
  );
}

type LineProps = { icon: IconName; text: string; onPress: () => void };

function ContactLine({ icon, text, onPress }: LineProps) {
  const { C, st } = useThemeStyles(styles);
  return (
    <Pressable
      role="link"
      style={({ pressed }) => [st.line, pressed && st.pressed]}
      onPress={onPress}
    >
      <Ionicons name={icon} size={20} color={C.accent} aria-hidden />
      <AppText style={st.text}>{text}</AppText>
    </Pressable>
  );
}

/**
 * Has no tap action; the text can be selected instead, for example to copy it.
 */
function Address({ text }: { text: string }) {
  const { C, st } = useThemeStyles(styles);
  return (
    <View style={st.line}>
      <Ionicons name="location-outline" size={20} color={C.muted} aria-hidden />
      <AppText style={st.addressText} selectable>
        {text}
      </AppText>
    </View>
  );
}

/**
 * A line is at least 44 px high to be easy to tap, but its negative margins take 12 px off the
 * space it fills, which leaves 32 px in the card.
 */
const styles = (C: Tema) =>
  ({
    line: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 44,
      marginVertical: -6,
    },
    pressed: { opacity: 0.6 },
    // Lets a long e-mail address wrap instead of overflowing the card.
    text: { flex: 1, minWidth: 0, color: C.accent },
    addressText: { flex: 1, minWidth: 0 },
  }) as const;
