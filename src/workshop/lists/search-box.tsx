import { Pressable, Text, TextInput, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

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
  const { C, st } = useThemeStyles(styles);
  return (
    <View style={st.box}>
      <View>
        <TextInput
          style={st.input}
          value={text}
          onChangeText={onChange}
          placeholder="Buscar…"
          placeholderTextColor={C.muted}
          aria-label="Buscar registros"
          maxLength={160}
          autoCorrect={false}
          returnKeyType="search"
        />
        {!!text && (
          <Pressable
            role="button"
            aria-label="Limpiar búsqueda"
            style={st.clear}
            onPress={() => onChange('')}
          >
            <Text style={st.clearText}>×</Text>
          </Pressable>
        )}
      </View>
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
    input: {
      minHeight: 44,
      paddingLeft: 14,
      paddingRight: 44,
      borderRadius: 12,
      borderWidth: 1,
      borderColor: C.border,
      outlineStyle: 'solid',
      outlineWidth: 0,
      backgroundColor: C.card,
      color: C.text,
      fontSize: 16,
    },
    clear: {
      position: 'absolute',
      right: 0,
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
    },
    clearText: { fontSize: 22, lineHeight: 26, color: C.muted },
    retry: { minHeight: 44, justifyContent: 'center' },
    retryText: { fontSize: 15, fontWeight: '600', color: C.accent },
  }) as const;
