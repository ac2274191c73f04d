/*
 * Draws the buttons for posting, notifications and the account, either alone or in a bar beside
 * the content a screen passes in. The account button takes the picture from the profile query but
 * the name from the session, so it can be used before the profile has loaded.
 */
import { useRouter } from 'expo-router';
import type { PropsWithChildren } from 'react';
import { Pressable, View } from 'react-native';

import { ownProfileQuery } from '@/community/account/queries';
import { Campana } from '@/core/notifications/bell';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { IconButton } from '@/core/ui/icon-button';
import { UserAvatar } from '@/core/ui/user-avatar';

/** The top bar of the feed and ranking screens: `children`, and the community's buttons. */
export function CommunityBar({ children }: PropsWithChildren) {
  const { st } = useThemeStyles(styles);
  // `space-between` puts `children` at the left end and the buttons at the right; without children
  // the buttons would move to the left.
  return (
    <View style={st.bar}>
      {children}
      <CommunityActions />
    </View>
  );
}

/** The buttons for a new post, the notifications and the user's own account. */
export function CommunityActions() {
  const { st } = useThemeStyles(styles);
  const router = useRouter();
  const { user } = useAuth();
  const own = useQuery(ownProfileQuery(user));

  return (
    <View style={st.row}>
      <IconButton icon="add" label="Crear publicación" onPress={() => router.push('/publicar')} />
      <Campana />
      <Pressable
        role="button"
        aria-label="Mi cuenta"
        onPress={() => router.navigate('/cuenta')}
        style={({ pressed }) => [st.touch, pressed && st.pressed]}
      >
        <UserAvatar size={30} uri={own.data?.avatar} name={user?.name} />
      </Pressable>
    </View>
  );
}

/**
 * The 30-point picture sits in a 44-point touch area, which leaves 7 points around it. With the
 * bar's right padding of 8 it ends 15 points from the edge, close to the 16 on the left.
 */
const styles = (C: Tema) =>
  ({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 12,
      minHeight: 56,
      paddingVertical: 6,
      paddingLeft: 16,
      paddingRight: 8,
      borderBottomWidth: 1,
      borderBottomColor: C.border,
    },
    row: { flexDirection: 'row', alignItems: 'center' },
    touch: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    pressed: { opacity: 0.5 },
  }) as const;
