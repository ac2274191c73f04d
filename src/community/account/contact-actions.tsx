import Ionicons from '@expo/vector-icons/Ionicons';
import { useRouter } from 'expo-router';
import { Pressable, Text, View } from 'react-native';

import { whatsappLink } from '@/community/profile/contact-links';
import { textOf } from '@/core/api/answers';
import { showAlert } from '@/core/device/dialogs';
import { openLink } from '@/core/device/links';
import { useAuth } from '@/core/session/auth-provider';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

/** Short ways to where other members write to: the own WhatsApp chat and the messages. */
export function ContactActions() {
  const { C, st } = useThemeStyles(styles);
  const router = useRouter();
  const { user } = useAuth();

  const openWhatsapp = async () => {
    const chat = whatsappLink(textOf(user?.person?.phone));
    if (!chat) {
      return showAlert('WhatsApp', 'No tienes un número registrado con código de país.');
    }
    if (await openLink(chat)) return;
    showAlert('No se pudo abrir', 'Revisa que tengas una aplicación compatible instalada.');
  };

  return (
    <View style={st.row}>
      <Pressable
        role="button"
        onPress={() => void openWhatsapp()}
        style={({ pressed }) => [st.button, pressed && st.pressed]}
      >
        <Ionicons
          name="logo-whatsapp"
          size={20}
          color={C.dark ? '#3CCB6C' : '#177A43'}
          aria-hidden
        />
        <Text style={st.buttonText}>WhatsApp</Text>
      </Pressable>
      <Pressable
        role="button"
        aria-label="Mensaje interno"
        onPress={() => router.navigate('/mensajes')}
        style={({ pressed }) => [st.button, pressed && st.pressed]}
      >
        <Ionicons name="chatbubble-outline" size={19} color={C.accent} />
        <Text style={st.buttonText}>Mensajes</Text>
      </Pressable>
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    row: { flexDirection: 'row', gap: 12 },
    button: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      minHeight: 48,
      borderRadius: 12,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
    },
    pressed: { backgroundColor: C.accentSoft },
    buttonText: { fontSize: 15, fontWeight: '600', color: C.text },
  }) as const;
