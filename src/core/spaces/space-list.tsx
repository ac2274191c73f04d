import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, Text, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { LogoEspacio } from './space-logo';
import { esComunidad, type Workstation } from './workstation';

type Props = {
  espacios: Workstation[];
  /** The space on screen; none on the community's screens. */
  negocioId?: number;
  cambiando: boolean;
  onComunidad: () => void;
  onElegir: (espacio: Workstation) => void;
};

export function ListaDeEspacios(props: Props) {
  const { espacios, negocioId, cambiando, onComunidad, onElegir } = props;
  const { st } = useThemeStyles(styles);
  return (
    <>
      <Text style={st.section}>COMUNIDAD</Text>
      <Fila
        nombre="Velmora"
        detalle="Feed, directorio y comunidad"
        elegido={negocioId === undefined}
        onPress={onComunidad}
      />
      <Text style={st.section}>NEGOCIOS</Text>
      {espacios
        .filter((espacio) => !esComunidad(espacio))
        .map((espacio) => (
          <Fila
            key={espacio.id}
            espacio={espacio}
            nombre={espacio.company_name}
            elegido={espacio.id === negocioId}
            disabled={cambiando}
            onPress={() => onElegir(espacio)}
          />
        ))}
    </>
  );
}

type FilaProps = {
  espacio?: Workstation;
  nombre?: string | null;
  detalle?: string;
  elegido: boolean;
  disabled?: boolean;
  onPress: () => void;
};

function Fila({ espacio, nombre, detalle, elegido, disabled, onPress }: FilaProps) {
  const { C, st } = useThemeStyles(styles);
  return (
    <Pressable
      role="button"
      aria-selected={elegido}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        st.row,
        elegido && st.chosen,
        pressed && st.chosen,
        disabled && st.dimmed,
      ]}
    >
      <LogoEspacio espacio={espacio} size={32} />
      <View style={st.names}>
        <Text style={st.name} numberOfLines={1}>
          {nombre}
        </Text>
        {!!detalle && (
          <Text style={st.detail} numberOfLines={1}>
            {detalle}
          </Text>
        )}
      </View>
      {elegido && <Ionicons name="checkmark" size={20} color={C.accent} />}
    </Pressable>
  );
}

const styles = (C: Tema) =>
  ({
    section: {
      paddingTop: 12,
      paddingBottom: 4,
      paddingHorizontal: 12,
      fontSize: 11,
      fontWeight: '600',
      letterSpacing: 0.8,
      color: C.muted,
    },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 52,
      paddingVertical: 8,
      paddingHorizontal: 12,
      borderRadius: 10,
    },
    chosen: { backgroundColor: C.accentSoft },
    dimmed: { opacity: 0.6 },
    names: { flex: 1 },
    name: { fontSize: 16, fontWeight: '600', color: C.text },
    detail: { marginTop: 2, fontSize: 13, color: C.muted },
  }) as const;
