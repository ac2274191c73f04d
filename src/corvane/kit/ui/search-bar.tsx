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
  /** What was typed is being looked for. */
  searching?: boolean;
};

export function SearchBar(props: Props) {
  const { value, onChangeText, placeholder = 'Search…', searching = false } = props;
  return (
    <View style={[uiStyles.searchBox, useSideMargins()]}>
      <Icon name="search" size={16} color={colors.textMuted} />
      <SearchInput value={value} onChangeText={onChangeText} placeholder={placeholder} />
      {searching ? (
        <ActivityIndicator size="small" color={colors.textMuted} aria-label="Searching" />
      ) : value !== '' ? (
        <Pressable
          role="button"
          aria-label="Clear search"
          hitSlop={8}
          onPress={() => onChangeText('')}
        >
          <Icon name="close-circle" size={16} color={colors.textMuted} />
        </Pressable>
      ) : null}
    </View>
  );
}
