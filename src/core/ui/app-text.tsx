import { Text, type TextProps } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import { dangerColor, type Tema } from '@/core/theme/themes';

type Props = TextProps & { kind?: keyof ReturnType<typeof styles> };

/** A text in one of the app's sizes. Shown as given, so pass it in the user's language. */
export function AppText({ kind = 'body', style, ...text }: Props) {
  const { st } = useThemeStyles(styles);
  return <Text role={ROLES[kind]} {...text} style={[st[kind], style]} />;
}

const ROLES: Partial<Record<string, TextProps['role']>> = {
  pageTitle: 'heading',
  title: 'heading',
  heading: 'heading',
  error: 'alert',
};

const styles = (C: Tema) =>
  ({
    /** The title of a whole page. */
    pageTitle: { fontSize: C.titleSize, lineHeight: Math.round(C.titleSize * 1.25), color: C.text },
    title: { fontSize: 20, lineHeight: 26, color: C.text },
    /** The title of a card or section. */
    heading: { fontSize: 17, lineHeight: 23, color: C.text },
    body: { fontSize: 15, lineHeight: 21, color: C.text },
    strong: { fontSize: 15, lineHeight: 21, fontWeight: '600', color: C.text },
    /** Secondary text, such as an explanation. */
    muted: { fontSize: 15, lineHeight: 21, color: C.muted },
    detail: { fontSize: 13, lineHeight: 18, color: C.muted },
    error: { fontSize: 14, lineHeight: 20, color: dangerColor(C) },
  }) as const;
