import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, View } from 'react-native';

import { showAlert } from '@/core/device/dialogs';
import { openLink } from '@/core/device/links';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import type { IconName } from '@/core/ui/icon-name';
import { DocumentCard } from '@/workshop/documents/document-card';
import type { Cliente } from '@/workshop/records/types';

import { callAddress, emailsOf, mailAddress, phonesOf } from './contact';

/** How to reach a client. A tap calls or writes. */
export function ContactCard({ client }: { client: Cliente }) {
  const [phones, emails] = [phonesOf(client), emailsOf(client)];
  return (
    <DocumentCard label="CONTACTO">
      {phones.map((phone, i) => (
        <ContactLine key={i} icon="call-outline" text={phone} address={callAddress(phone)} />
      ))}
      {emails.map((email, i) => (
        <ContactLine key={i} icon="mail-outline" text={email} address={mailAddress(email)} />
      ))}
      {phones.length + emails.length === 0 && <AppText kind="muted">Sin datos de contacto</AppText>}
      {!!client.direccion && <Address text={client.direccion} />}
    </DocumentCard>
  );
}

function ContactLine({ icon, text, address }: { icon: IconName; text: string; address: string }) {
  const { C, st } = useThemeStyles(styles);
  const open = async () => {
    if (await openLink(address)) return;
    showAlert('No se pudo abrir', 'No hay una aplicación disponible para este contacto.');
  };
  return (
    <Pressable
      role="link"
      style={({ pressed }) => [st.line, pressed && st.pressed]}
      onPress={() => void open()}
    >
      <Ionicons name={icon} size={20} color={C.accent} aria-hidden />
      <AppText style={st.text}>{text}</AppText>
    </Pressable>
  );
}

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
    // Without a least width, a long address breaks.
    text: { flex: 1, minWidth: 0, color: C.accent },
    addressText: { flex: 1, minWidth: 0 },
  }) as const;
