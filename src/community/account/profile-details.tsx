/*
 * Shows the member's own profile as a loading indicator, as a failure with a menu, or as the full
 * page with either the editor or the portfolio. A single call of `useOwnProfile` supplies the
 * query, the form and the uploads. It is made here and handed down to the editor, so unsaved edits
 * outlive the editor when it is closed.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Text, View } from 'react-native';

import { lugar } from '@/community/directory/api';
import { Portafolio } from '@/community/portfolio/portfolio';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { MenuPortada } from '@/core/ui/cover-menu';
import { RetryText } from '@/core/ui/retry-text';
import { Cargando, Vacio } from '@/core/ui/states';

import { ContactActions } from './contact-actions';
import { ProfileEditor } from './profile-editor';
import { ProfileHeader } from './profile-header';
import { useOwnProfile } from './use-own-profile';

type Props = {
  /**
   * The caller supplies the displayed name; it isn't read from the loaded profile.
   */
  nombre: string;
  /** The account's entries in the profile menu, listed after those that edit the profile. */
  opcionesCuenta: { texto: string; onPress: () => void }[];
};

/** The user's own profile and portfolio, with the controls to edit them. */
export function DatosPerfil({ nombre, opcionesCuenta }: Props) {
  const { C, st } = useThemeStyles(styles);
  const [editing, setEditing] = useState(false);
  // The hook passes this callback to the form as `onClose`, which lets the form close the editor
  // that this component opened.
  const own = useOwnProfile(() => setEditing(false));
  const { query, busy, uploadPicture } = own;
  const profile = query.data;

  // In TanStack Query, `isLoading` is true only while a first fetch is actually running. A query
  // that is disabled or paused offline gets past this line and reaches the "Sin conexión" text
  // below.
  if (query.isLoading) return <Cargando />;

  // A failed refetch can leave the earlier profile in place. The retry text then stands between
  // the header and the content, with `inLine` set. With a profile and no error this is `false`,
  // which renders nothing.
  const failure = query.isError ? (
    <RetryText
      inLine={!!profile}
      text="No se pudo cargar tu perfil. Reintentar"
      onRetry={query.refetch}
    />
  ) : (
    // The app was started offline and doesn't know the user yet. It keeps retrying by itself.
    !profile && <Vacio texto="Sin conexión. Tu perfil aparecerá en cuanto vuelva." />
  );
  if (!profile) {
    return (
      <View style={st.failure}>
        {/* The menu is shown even without a profile, so that the user can sign out. */}
        <MenuPortada etiqueta="Opciones del perfil" opciones={opcionesCuenta} sobreFoto={false} />
        {failure}
      </View>
    );
  }

  // Built in each render, so the first entry's text and action follow `editing`.
  const options = [
    {
      texto: editing ? 'Cerrar edición' : 'Editar perfil',
      // Only hides or shows the editor. The form isn't reset, so edits are still there when it is
      // opened again.
      onPress: () => setEditing(!editing),
    },
    { texto: 'Editar foto', onPress: () => void uploadPicture('photo') },
    { texto: 'Editar portada', onPress: () => void uploadPicture('cover') },
    ...opcionesCuenta,
  ];

  // While `busy` is set, both the menu and the header's picture button are disabled, so neither
  // can start a second upload. This also blocks the account's own entries for that time.
  return (
    <>
      <ProfileHeader
        profile={profile}
        name={nombre}
        busy={busy}
        onPicture={() => void uploadPicture('photo')}
        menu={
          <MenuPortada
            etiqueta="Opciones del perfil"
            opciones={options}
            disabled={busy}
            sobreFoto={!!profile.cover}
          />
        }
      />
      {failure}
      {editing ? (
        <ProfileEditor own={own} />
      ) : (
        <>
          <View style={st.place}>
            <Ionicons name="location-outline" size={18} color={C.muted} aria-hidden />
            <Text style={st.placeText}>
              {lugar({ ciudad: profile.city, pais: profile.country }) || 'Agrega tu ciudad'}
            </Text>
          </View>
          <Portafolio accionesContacto={<ContactActions />} />
        </>
      )}
    </>
  );
}

const styles = (C: Tema) =>
  ({
    failure: { paddingTop: 56 },
    place: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingHorizontal: 16,
      paddingTop: 12,
    },
    placeText: { flexShrink: 1, fontSize: 15, lineHeight: 21, color: C.muted },
  }) as const;
