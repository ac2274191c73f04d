/*
 * Offers two ways to reach messages from the user's own page. The WhatsApp button builds a link
 * from the phone number in the session and reports a failure in an alert; the other button just
 * navigates.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { whatsappLink } from '@/community/profile/contact-links';
import { textOf } from '@/core/api/answers';
import { showAlert } from '@/core/device/dialogs';
import { openLink } from '@/core/device/links';
import { useAuth } from '@/core/session/auth-provider';
import { Button } from '@/core/ui/button';

/**
 * Two buttons on the user's own page: one opens the WhatsApp chat with the user's own number, the
 * other the list of messages.
 */
export function ContactActions() {
  const router = useRouter();
  const { user } = useAuth();

  const openWhatsapp = async () => {
    // Without a usable number there is no link, so the alert explains what is missing and nothing
    // is opened.
    const chat = whatsappLink(textOf(user?.person?.phone));
    if (!chat) {
      return showAlert('WhatsApp', 'No tienes un número registrado con código de país.');
    }
    // `openLink` reports whether it worked. Only a failure reaches the alert below.
    if (await openLink(chat)) return;
    showAlert('No se pudo abrir', 'Revisa que tengas una aplicación compatible instalada.');
  };

  return (
    <View style={styles.row}>
      <Button
        kind="secondary"
        icon="logo-whatsapp"
        title="WhatsApp"
        onPress={() => void openWhatsapp()}
        style={styles.button}
      />
      <Button
        kind="secondary"
        icon="chatbubble-outline"
        title="Mensajes"
        label="Mensaje interno"
        onPress={() => router.navigate('/mensajes')}
        style={styles.button}
      />
    </View>
  );
}

/**
 * With `flex: 1` on both buttons, they share the row equally, whatever the length of their titles.
 */
const styles = {
  row: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
} as const;
