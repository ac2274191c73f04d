import { ActivityIndicator, Pressable, View } from 'react-native';

import { useSearchText } from '@/core/ui/use-search-text';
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

export function SearchBar({ placeholder = 'Search…', busy = false, autoFocus, ...props }: Props) {
  const [value, onChangeText] = useSearchText(props.value, props.onChangeText);
  return (
    <View style={[uiStyles.searchBox, useSideMargins()]}>
      <Icon name="search" size={16} color={colors.textMuted} />
      <SearchInput
        value={value}
        onChangeText={onChangeText}
        placeholder={placeholder}
        autoFocus={autoFocus}
      />
      {busy && <ActivityIndicator size="small" color={colors.textMuted} aria-label="Searching" />}
      {value !== '' && (
        <Pressable
          role="button"
          aria-label="Clear search"
          hitSlop={8}
          onPress={() => onChangeText('')}
        >
          <Icon name="close-circle" size={16} color={colors.textMuted} />
        </Pressable>
      )}
    </View>
  );
}
