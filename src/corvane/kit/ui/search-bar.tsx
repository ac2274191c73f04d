import { ActivityIndicator, Pressable, View } from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import { colors } from '@/corvane/kit/theme/tokens';

import { SearchInput } from './search-input';
import { useSideMargins } from './side-margins';
import { uiStyles } from './styles';

type Props = {
  value: string;
  onChangeText: (text: string) => void;
  placeholder?: string;
  /** Something is being looked up. */
  busy?: boolean;
  autoFocus?: boolean;
};

export function SearchBar({ placeholder = 'Search…', busy = false, ...input }: Props) {
  return (
    <View style={[uiStyles.searchBox, useSideMargins()]}>
      <Icon name="search" size={16} color={colors.textMuted} />
      <SearchInput {...input} placeholder={placeholder} />
      {busy && <ActivityIndicator size="small" color={colors.textMuted} aria-label="Searching" />}
      {input.value !== '' && (
        <Pressable
          role="button"
          aria-label="Clear search"
          hitSlop={8}
          onPress={() => input.onChangeText('')}
        >
          <Icon name="close-circle" size={16} color={colors.textMuted} />
        </Pressable>
      )}
    </View>
  );
}
