import Ionicons from '@expo/vector-icons/Ionicons';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { IconButton } from './icon-button';
import { Input } from './input';
import { useSearchText } from './use-search-text';

type Props = {
  value: string;
  onChange: (text: string) => void;
  /** The placeholder and the label for screen readers, in the user's language. */
  label: string;
  placeholder?: string;
  clearLabel?: string;
  autoFocus?: boolean;
  maxLength?: number;
  /** Called by the keyboard's search key. Omit it for a list that is filtered as the user types. */
  onSubmit?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The search field of a list, with a button to clear it. */
export function SearchField(props: Props) {
  const { label, placeholder = label, onSubmit, style } = props;
  const { C, st } = useThemeStyles(styles);
  const followed = useSearchText(props.value, props.onChange);
  // With `onSubmit`, changes are passed on at once, so that the search key submits the current
  // text.
  const [value, onChange] = onSubmit ? [props.value, props.onChange] : followed;
  return (
    <View style={style}>
      <Input
        style={[st.field, !!value && st.clearable]}
        value={value}
        onChangeText={onChange}
        aria-label={label}
        placeholder={placeholder}
        autoFocus={props.autoFocus}
        maxLength={props.maxLength}
        autoCapitalize="none"
        autoCorrect={false}
        enterKeyHint="search"
        onSubmitEditing={onSubmit}
      />
      <Ionicons name="search" size={18} color={C.muted} style={st.glass} aria-hidden />
      {!!value && (
        <IconButton
          icon="close-circle"
          label={props.clearLabel ?? 'Limpiar búsqueda'}
          color={C.muted}
          style={st.clear}
          onPress={() => onChange('')}
        />
      )}
    </View>
  );
}

const styles = (_: Tema) =>
  ({
    // Without this, Android adds padding that cuts off large letters.
    field: { paddingVertical: 0, paddingLeft: 42 },
    clearable: { paddingRight: 44 },
    glass: { position: 'absolute', left: 14, top: 15, pointerEvents: 'none' },
    clear: { position: 'absolute', right: 0, top: 2 },
  }) as const;
