/*
 * Puts an icon, a search input and, while `busy`, a spinner in one form box. The saving state
 * comes from context, so a form can lock the input without passing it a prop.
 */
import { use, type ComponentProps } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { SavingContext } from '@/core/ui/saving-context';
import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';

import { SearchInput } from '../search-input';
import { boxStyles } from './box-style';

/**
 * Apart from these two, props go on to `SearchInput`. A caller's `editable` has no effect, because
 * the saving state is set after the spread.
 */
type Props = ComponentProps<typeof SearchInput> & { icon: IconName; busy: boolean };

/** A search field for lookups while the user types. */
export function LookupInput({ icon, busy, ...input }: Props) {
  const saving = use(SavingContext);
  return (
    <View style={[boxStyles.box, styles.row, saving && boxStyles.saving]}>
      <Icon name={icon} size={18} color={colors.textMuted} />
      <SearchInput {...input} editable={!saving} />
      {busy && <ActivityIndicator size="small" color={colors.textMuted} aria-label="Searching" />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
