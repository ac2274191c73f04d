import type { PropsWithChildren, ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { AppText } from './app-text';
import { OnCard } from './on-card';

type Props = PropsWithChildren<{
  /** The card's title, in the user's language. */
  title?: string;
  /** A control to the right of the title, usually a quiet button. */
  action?: ReactNode;
  style?: StyleProp<ViewStyle>;
}>;

/** A group of related content on its own background. */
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
    // Makes up for the height of the action's touch area.
    withAction: { marginVertical: -8 },
    name: { flex: 1 },
  }) as const;
