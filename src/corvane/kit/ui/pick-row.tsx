import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';

import { useSideMargins } from './side-margins';
import { text, uiStyles } from './styles';

type Props = {
  title: string;
  titleLines?: number;
  subtitle?: string | null;
  subtitleColor?: string;
  icon?: IconName;
  /** A picture before the texts, such as a person's, instead of the icon. */
  picture?: ReactNode;
  /** Whether the row is selected, in a picker that allows several. Shows a checkbox. */
  chosen?: boolean;
  /** Whether the row is the current choice, in a picker that allows only one. */
  selected?: boolean;
  /** An icon at the end of the row that shows what a tap does. */
  endIcon?: IconName;
  disabled?: boolean;
  onPress?: () => void;
};

/** A row of a picker that the user can select. */
export function PickRow(props: Props) {
  const { title, titleLines = 1, subtitle, subtitleColor, icon, picture, chosen, endIcon } = props;
  const { selected } = props;
  const several = chosen !== undefined;
  const margins = useSideMargins();
  const ink = selected ? colors.onBrand : colors.text;
  return (
    <Pressable
      role={several ? 'checkbox' : 'button'}
      aria-checked={chosen}
      aria-selected={selected}
      aria-label={several ? title : undefined}
      disabled={props.disabled}
      style={({ pressed }) => [
        uiStyles.optionRow,
        styles.row,
        margins,
        selected && styles.selected,
        pressed && uiStyles.pressed,
      ]}
      onPress={props.onPress}
    >
      {picture ? (
        <View style={selected && styles.selectedPicture}>{picture}</View>
      ) : (
        icon && (
          <View style={[uiStyles.optionIcon, selected && styles.selectedIcon]}>
            <Icon name={icon} size={18} color={ink} />
          </View>
        )
      )}
      <View style={styles.texts}>
        <Text style={[text.name, { color: ink }]} numberOfLines={titleLines}>
          {title}
        </Text>
        {subtitle ? (
          <Text
            style={[
              text.muted,
              !!subtitleColor && { color: subtitleColor },
              selected && styles.selectedSubtitle,
            ]}
            numberOfLines={1}
          >
            {subtitle}
          </Text>
        ) : null}
      </View>
      {several && (
        <Icon
          name={chosen ? 'checkmark-circle' : 'ellipse-outline'}
          size={24}
          color={chosen ? colors.brand : colors.textMuted}
        />
      )}
      {selected && <Icon name="checkmark" size={20} color={ink} />}
      {endIcon && <Icon name={endIcon} size={20} color={colors.textSecondary} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { marginHorizontal: spacing.lg, marginBottom: spacing.sm },
  selected: { borderColor: colors.brand, backgroundColor: colors.brand },
  selectedIcon: { backgroundColor: 'rgba(0,0,0,0.08)' },
  // A dark background for an avatar's light initials, since the selected row is white.
  selectedPicture: { borderRadius: 999, backgroundColor: colors.surface4 },
  selectedSubtitle: { color: 'rgba(0,0,0,0.6)' },
  texts: { flex: 1, minWidth: 0 },
});
