/*
 * Shows the ways to reach a member. The profile that the screen already holds decides whether the
 * WhatsApp button is enabled, but a tap builds the link again from the refetched profile, so the
 * chat that opens can differ from the one first computed. The messages button passes the member's
 * id and name to the chat route.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useRouter } from 'expo-router';
import { Pressable, Text, View } from 'react-native';

import type { PerfilPublico } from '@/community/directory/api';
import { memberQuery } from '@/community/directory/queries';
import { openOutside } from '@/community/open-outside';
import { newest } from '@/core/api/change-record';
import { queryClient } from '@/core/query/query-client';
import { useAuth } from '@/core/session/auth-provider';
import { personIdOf } from '@/core/session/person';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { whatsappLink } from './contact-links';

/** The buttons that contact a member by WhatsApp or by a message in the app. */
export function Contact({ slug, profile }: { slug: string; profile: PerfilPublico }) {
  const { st } = useThemeStyles(styles);
  const { user } = useAuth();
  const router = useRouter();
  const { id, nombre, demo } = profile;
  // No WhatsApp for a demo profile: its invented phone number may belong to a real person.
  const whatsapp = demo ? undefined : whatsappLink(profile.whatsapp);
  const { run } = useOneAtATime();
  const openWhatsapp = () =>
    run(async () => {
      // Refetch the profile: the phone number may have changed since the screen was opened.
      const now = await newest(() => queryClient.fetchQuery(memberQuery(slug)), profile);
      // The refetched number may have no digits any more. Then there is no link, and the tap opens
      // nothing.
      const chat = whatsappLink(now.whatsapp);
      if (chat) await openOutside(chat);
    });
  // Both ids go through `Number`, so 7 and '7' are the same person. If either becomes NaN, the
  // comparison is false and the messages button is shown.
  const isOwn = Number(personIdOf(user)) === Number(id);

  // Without a link the WhatsApp button keeps its place, but it is disabled, dimmed and labelled as
  // unavailable. Both buttons have `flex: 1`, so on the user's own profile, which has no messages
  // button, this one fills the row.
  return (
    <View style={st.row}>
      <Pressable
        role="button"
        aria-label={whatsapp ? 'WhatsApp' : 'WhatsApp no disponible'}
        disabled={!whatsapp}
        onPress={() => void openWhatsapp()}
        style={({ pressed }) => [
          st.button,
          st.whatsapp,
          !whatsapp && st.off,
          pressed && st.pressed,
        ]}
      >
        <Ionicons name="logo-whatsapp" size={20} color="#FFFFFF" aria-hidden />
        <Text style={st.whatsappText}>WhatsApp</Text>
      </Pressable>
      {!isOwn && (
        <Pressable
          role="button"
          onPress={() =>
            router.push({ pathname: '/mensajes/[id]', params: { id: String(id), nombre } })
          }
          style={({ pressed }) => [st.button, st.messages, pressed && st.pressed]}
        >
          <Ionicons name="chatbubble-outline" size={19} color="#1A130A" aria-hidden />
          <Text style={st.messagesText}>Mensajes</Text>
        </Pressable>
      )}
    </View>
  );
}

/**
 * The theme isn't used here: the button colours are fixed, so they are the same in light and dark.
 */
const styles = (_: Tema) =>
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
    },
    whatsapp: { backgroundColor: '#177A43' },
    whatsappText: { fontSize: 15, fontWeight: '600', color: '#FFFFFF' },
    messages: { backgroundColor: '#CB9A4B' },
    messagesText: { fontSize: 15, fontWeight: '600', color: '#1A130A' },
    off: { opacity: 0.4 },
    pressed: { opacity: 0.7 },
  }) as const;
