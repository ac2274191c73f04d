/*
 * Draws a button that follows or unfollows a member and shows which of the two holds now. That
 * state comes from `persona.is_following` and isn't copied here, so the label changes only when
 * the caller passes an updated member. A press runs `follow` with the opposite value as a job, and
 * while the job is busy a spinner replaces the label and the button is disabled.
 */
import { ActivityIndicator, Pressable, Text } from 'react-native';

import { useAuth } from '@/core/session/auth-provider';
import { personIdOf } from '@/core/session/person';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { useJobs } from '@/core/ui/use-jobs';

import { follow, type MiembroDirectorio } from './api';

type Props = {
  persona: Pick<MiembroDirectorio, 'id' | 'nombre' | 'is_following'>;
  /** Draws the button larger and in gold. */
  destacado?: boolean;
};

/** The button to follow or unfollow a member. Renders nothing for the user's own entry. */
export function Seguir({ persona, destacado = false }: Props) {
  const { C, st } = useThemeStyles(styles);
  const { user } = useAuth();
  const { id, nombre, is_following: following } = persona;
  // The name contains the member's id, which tells this job apart from those of the other rows.
  const { busy, run } = useJobs(`follow ${id}`, nombre);
  // Both ids go through `Number`, so 7 and '7' count as the same person. This return must stay
  // below the hooks, because React needs them called in the same order on each render.
  if (Number(personIdOf(user)) === Number(id)) return null;

  // Sends the opposite of the state on screen: for a member already followed this is `follow(id,
  // false)`.
  const change = () =>
    run('follow', () => follow(id, !following), 'No se pudo actualizar', {
      whyNot: 'Inténtalo de nuevo.',
    });

  return (
    <Pressable
      role="button"
      aria-label={`${following ? 'Dejar de seguir a' : 'Seguir a'} ${nombre}`}
      aria-busy={busy}
      disabled={busy}
      hitSlop={8}
      onPress={() => void change()}
      style={({ pressed }) => [
        destacado ? st.prominent : st.button,
        (following || pressed) && st.following,
      ]}
    >
      {busy ? (
        <ActivityIndicator size="small" color={C.text} />
      ) : (
        <Text style={destacado ? st.prominentText : st.text}>
          {following ? 'Siguiendo' : 'Seguir'}
        </Text>
      )}
    </Pressable>
  );
}

const styles = (C: Tema) =>
  ({
    button: {
      minWidth: 84,
      minHeight: 36,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 12,
      borderRadius: 12,
      borderWidth: 1,
      borderColor: C.border,
    },
    prominent: {
      minWidth: 120,
      minHeight: 44,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 16,
      borderRadius: 12,
      borderWidth: 1,
      borderColor: '#CB9A4B',
    },
    following: { backgroundColor: C.accentSoft },
    text: { fontSize: 12, fontWeight: '600', color: C.text },
    prominentText: { fontSize: 14, fontWeight: '600', color: '#CB9A4B' },
  }) as const;
