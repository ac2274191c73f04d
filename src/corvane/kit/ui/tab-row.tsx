import { StyleSheet } from 'react-native';

import type { IconName } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';

import { Chip } from './chip';
import { ChipRow } from './chip-row';
import { useKeptInView } from './use-kept-in-view';

export type Tab<Key extends string = string> = {
  key: Key;
  label: string;
  icon?: IconName;
  count?: number | null;
};

type Props<Key extends string> = {
  tabs: readonly Tab<Key>[];
  activeKey: Key;
  onChange: (key: Key) => void;
};

/** A row of tabs that scrolls sideways, so it can have any number of tabs. */
export function TabRow<Key extends string>({ tabs, activeKey, onChange }: Props<Key>) {
  const { scroller, onPlaced } = useKeptInView(activeKey);
  return (
    <ChipRow
      ref={scroller}
      role="tablist"
      style={styles.scroller}
      contentContainerStyle={styles.row}
    >
      {tabs.map(({ key, ...tab }) => (
        <Chip
          key={key}
          role="tab"
          {...tab}
          active={key === activeKey}
          onPress={() => onChange(key)}
          onLayout={(event) => onPlaced(key, event)}
        />
      ))}
    </ChipRow>
  );
}

const styles = StyleSheet.create({
  // The row needs a background, since it sticks to the top while the content scrolls beneath it.
  scroller: { backgroundColor: colors.bg },
  row: { paddingTop: spacing.sm },
});
