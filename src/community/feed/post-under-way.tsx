import { Image } from 'expo-image';
import { ActivityIndicator, Text, View } from 'react-native';

import { usePreferencias } from '@/core/preferences/use-preferences';
import { useKeptForm } from '@/core/session/use-kept-form';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { newPostForm } from './publish';

/** A row above the feed that shows the user's new post while it is being published. */
export function PostUnderWay() {
  const { C, st } = useThemeStyles(styles);
  const { t } = usePreferencias();
  const { saving, fields } = useKeptForm(newPostForm());
  if (!saving) return null;
  return (
    <View style={st.row} accessibilityLiveRegion="polite">
      <Image source={fields.photo} contentFit="cover" style={st.photo} />
      <Text style={st.text} numberOfLines={1}>
        {t('Publicando…', 'Publishing…')}
      </Text>
      <ActivityIndicator color={C.accent} />
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      paddingHorizontal: 16,
      paddingVertical: 8,
      borderBottomWidth: 1,
      borderBottomColor: C.border,
    },
    photo: { width: 40, height: 40, borderRadius: 8, backgroundColor: C.card },
    text: { flex: 1, fontSize: 15, color: C.text },
  }) as const;
