/*
 * Draws the rows of the space menu: a fixed one for the community, then one for each business. It
 * holds no state. The parent passes in the spaces, the current id and whether a switch is running,
 * and learns of a press through the callbacks. Both kinds of row are a `SpaceRow`, which differs
 * only by its props.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, Text, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { SpaceLogo } from './space-logo';
import { esComunidad, type Workstation } from './workstation';

type Props = {
  /**
   * May contain community spaces. They are filtered out below, since the fixed first row already
   * stands for the community.
   */
  spaces: Workstation[];
  /** The id of the space that the screen belongs to. Undefined on the community's screens. */
  negocioId?: number;
  /**
   * While true, the business rows are dimmed and can't be pressed. The community row stays
   * enabled.
   */
  switching: boolean;
  onCommunity: () => void;
  /**
   * Also called for the row that is already chosen, since that row isn't disabled. The parent has
   * to handle this case.
   */
  onChoose: (space: Workstation) => void;
};

export function SpaceList(props: Props) {
  const { spaces, negocioId, switching, onCommunity, onChoose } = props;
  const { st } = useThemeStyles(styles);
  return (
    <>
      <Text style={st.section}>COMUNIDAD</Text>
      <SpaceRow
        name="Velmora"
        detail="Feed, directorio y comunidad"
        chosen={negocioId === undefined}
        onPress={onCommunity}
      />
      <Text style={st.section}>NEGOCIOS</Text>
      {spaces
        .filter((space) => !esComunidad(space))
        .map((space) => (
          <SpaceRow
            key={space.id}
            space={space}
            name={space.company_name}
            chosen={space.id === negocioId}
            disabled={switching}
            onPress={() => onChoose(space)}
          />
        ))}
    </>
  );
}

type RowProps = {
  /**
   * Left out for the community row, which makes `SpaceLogo` show the app's own logo.
   */
  space?: Workstation;
  /**
   * Null or undefined leaves the name blank, but the row can still be pressed.
   */
  name?: string | null;
  detail?: string;
  chosen: boolean;
  disabled?: boolean;
  onPress: () => void;
};

/**
 * A pressed row borrows the background of the chosen one, but only `chosen` adds the checkmark and
 * `aria-selected`. The `!!` before `detail` matters: an empty string would otherwise be rendered
 * directly inside a `View`, which React Native doesn't allow.
 */
function SpaceRow({ space, name, detail, chosen, disabled, onPress }: RowProps) {
  const { C, st } = useThemeStyles(styles);
  return (
    <Pressable
      role="button"
      aria-selected={chosen}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        st.row,
        chosen && st.chosen,
        pressed && st.chosen,
        disabled && st.dimmed,
      ]}
    >
      <SpaceLogo space={space} size={32} />
      <View style={st.names}>
        <Text style={st.name} numberOfLines={1}>
          {name}
        </Text>
        {!!detail && (
          <Text style={st.detail} numberOfLines={1}>
            {detail}
          </Text>
        )}
      </View>
      {chosen && <Ionicons name="checkmark" size={20} color={C.accent} />}
    </Pressable>
  );
}

/**
 * A row's logo and padding need 32 + 2 × 8 = 48, so `minHeight` sets the height of 52 unless the
 * text is taller. `names` takes the remaining width, which keeps the checkmark at the right edge
 * and makes long names end in an ellipsis.
 */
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
