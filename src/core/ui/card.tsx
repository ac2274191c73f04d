import type { PropsWithChildren, ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { AppText } from './app-text';
import { OnCard } from './on-card';

type Props = PropsWithChildren<{
  /** Shown as given. */
  title?: string;
  /** Stands at the right of the title, a quiet button as a rule. */
  action?: ReactNode;
  style?: StyleProp<ViewStyle>;
}>;

/** Things that belong together, on a ground of their own. */
export function Card({ title, action, style, children }: Props) {
  const { st } = useThemeStyles(styles);
  return (
    <View style={[st.card, style]}>
      <OnCard value>
        {(!!title || !!action) && (
          <View style={[st.top, !!action && st.withAction]}>
            <AppText kind="heading" style={st.name}>
              {title}
            </AppText>
            {action}
          </View>
        )}
        {children}
      </OnCard>
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    card: {
      gap: 12,
      padding: 16,
      borderRadius: 14,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
    },
    top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    // The action's room for a finger takes none from the rest.
    withAction: { marginVertical: -8 },
    name: { flex: 1 },
  }) as const;
