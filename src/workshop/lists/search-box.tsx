import { Pressable, Text, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { SearchField } from '@/core/ui/search-field';

type Props = {
  text: string;
  onChange: (text: string) => void;
  failed: boolean;
  onRetry: () => void;
  /** Of the retry text, in place of the theme's accent. */
  accent?: string;
};

/** The search of a workshop list, which also tells when the list could not be read. */
export function SearchBox({ text, onChange, failed, onRetry, accent }: Props) {
  const { st } = useThemeStyles(styles);
  return (
    <View style={st.box}>
      <SearchField
        label="Buscar registros"
        placeholder="Buscar…"
        maxLength={160}
        value={text}
        onChange={onChange}
      />
      {failed && (
        <Pressable role="button" style={st.retry} onPress={onRetry}>
          <Text
            style={[st.retryText, accent !== undefined && { color: accent }]}
            accessibilityLiveRegion="polite"
          >
            No se pudo cargar. Reintentar
          </Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    box: { paddingHorizontal: 16, paddingBottom: 8 },
    retry: { minHeight: 44, justifyContent: 'center' },
    retryText: { fontSize: 15, fontWeight: '600', color: C.accent },
  }) as const;
