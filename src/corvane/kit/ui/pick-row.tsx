import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import { useSideMargins } from './side-margins';
import { uiStyles } from './styles';

type Props = {
  title: string;
  titleLines?: number;
  subtitle?: string | null;
  subtitleColor?: string;
  icon?: IconName;
  /** Stands before the texts in place of an icon: a person's picture. */
  picture?: ReactNode;
  /** Where several can be chosen: whether this is one of them. */
  chosen?: boolean;
  /** At the end, where one is chosen: what a tap does. */
  endIcon?: IconName;
  disabled?: boolean;
  onPress?: () => void;
};

/** A row of a sheet that one chooses from. */
export function PickRow(props: Props) {
  const { title, titleLines = 1, subtitle, subtitleColor, icon, picture, chosen, endIcon } = props;
  const several = chosen !== undefined;
  const margins = useSideMargins();
  return (
    <Pressable
      role={several ? 'checkbox' : 'button'}
      aria-checked={chosen}
      aria-label={several ? title : undefined}
      disabled={props.disabled}
      style={({ pressed }) => [
        uiStyles.optionRow,
        styles.row,
        margins,
        pressed && uiStyles.pressed,
      ]}
      onPress={props.onPress}
    >
      {picture ??
        (icon && (
          <View style={uiStyles.optionIcon}>
            <Icon name={icon} size={18} />
          </View>
        ))}
      <View style={styles.texts}>
        <Text style={styles.title} numberOfLines={titleLines}>
          {title}
        </Text>
        {subtitle ? (
          <Text
            style={[styles.subtitle, !!subtitleColor && { color: subtitleColor }]}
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
      {endIcon && <Icon name={endIcon} size={20} color={colors.textSecondary} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { marginHorizontal: spacing.lg, marginBottom: spacing.sm },
  texts: { flex: 1, minWidth: 0 },
  title: { fontFamily: fonts.medium, fontSize: 15, lineHeight: 22, color: colors.text },
  subtitle: { fontFamily: fonts.regular, fontSize: 13, lineHeight: 19, color: colors.textMuted },
});
