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

import { AccionesContacto } from './contact-actions';
import { EditorPerfil } from './profile-editor';
import { CabeceraPerfil } from './profile-header';
import { usePerfilPropio } from './use-own-profile';

type Props = {
  nombre: string;
  /** What the menu on the cover offers after the changes to the profile. */
  opcionesCuenta: { texto: string; onPress: () => void }[];
};

/** The member's profile as the directory shows it, with all that changes it. */
export function DatosPerfil({ nombre, opcionesCuenta }: Props) {
  const { C, st } = useThemeStyles(styles);
  const [editando, setEditando] = useState(false);
  const propio = usePerfilPropio();
  const { consulta, ocupado, subirFoto } = propio;
  const datos = consulta.data;

  if (consulta.isLoading) return <Cargando />;

  const fallo = consulta.isError ? (
    <RetryText text="No se pudo cargar tu perfil. Reintentar" onRetry={consulta.refetch} />
  ) : (
    // The user could not be read when the app started, which it tries again at its next start.
    !datos && <Vacio texto="No se pudo cargar tu perfil. Cierra la app y vuelve a abrirla." />
  );
  if (!datos) {
    return (
      <View style={st.failure}>
        {/* Signing out doesn't need a profile. */}
        <MenuPortada etiqueta="Opciones del perfil" opciones={opcionesCuenta} sobreFoto={false} />
        {fallo}
      </View>
    );
  }

  const opciones = [
    {
      texto: editando ? 'Cerrar edición' : 'Editar perfil',
      onPress: () => setEditando(!editando),
    },
    { texto: 'Editar foto', onPress: () => void subirFoto('photo') },
    { texto: 'Editar portada', onPress: () => void subirFoto('cover') },
    ...opcionesCuenta,
  ];

  return (
    <>
      <CabeceraPerfil
        perfil={datos}
        nombre={nombre}
        ocupado={ocupado}
        onFoto={() => void subirFoto('photo')}
        menu={
          <MenuPortada
            etiqueta="Opciones del perfil"
            opciones={opciones}
            disabled={ocupado}
            sobreFoto={!!datos.cover}
          />
        }
      />
      {fallo}
      {editando ? (
        <EditorPerfil propio={propio} onGuardado={() => setEditando(false)} />
      ) : (
        <>
          <View style={st.place}>
            <Ionicons name="location-outline" size={18} color={C.muted} aria-hidden />
            <Text style={st.placeText}>
              {lugar({ ciudad: datos.city, pais: datos.country }) || 'Agrega tu ciudad'}
            </Text>
          </View>
          <Portafolio accionesContacto={<AccionesContacto />} />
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
