/*
 * Draws the two step buttons with the position between them. It holds no page itself: a tap hands
 * the target page to onGo, and the owner passes the new page back in.
 */
import { View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';

type Props = { page: number; pages: number; onGo: (page: number) => void };

export function Pager({ page, pages, onGo }: Props) {
  const { st } = useThemeStyles(styles);
  // The target decides whether the button works. On page 1 of 3, the targets are 0, which is
  // disabled, and 2; on page 3, the target 4 is disabled.
  const step = (title: string, target: number) => (
    <Button
      kind="quiet"
      title={title}
      disabled={target < 1 || target > pages}
      style={st.step}
      onPress={() => onGo(target)}
    />
  );

  return (
    <View style={st.pager}>
      {step('Anterior', page - 1)}
      <AppText kind="muted">
        {page} / {pages}
      </AppText>
      {step('Siguiente', page + 1)}
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    pager: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingHorizontal: 8,
      paddingVertical: 4,
      borderTopWidth: 1,
      borderTopColor: C.border,
    },
    step: { minWidth: 96, minHeight: 48 },
  }) as const;
