/*
 * Renders a mail's text with its web addresses as links. A tap hands the address to `open`, which
 * shows an alert if it can't be opened.
 */
import { Text } from 'react-native';

import { showAlert } from '@/core/device/dialogs';
import { openLink } from '@/core/device/links';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';

import { cutAtLinks } from './links';
import { useMailWords } from './words';

/**
 * The alert's title arrives translated, since `t` comes from a hook and this is no component.
 */
async function open(address: string, failed: string) {
  if (!(await openLink(address))) showAlert(failed, address);
}

/**
 * The text of a mail, with links that can be tapped. Never rendered as HTML: mails aren't trusted.
 */
export function MessageText({ text }: { text: string }) {
  const { st } = useThemeStyles(styles);
  const { t } = useMailWords();
  // Odd parts are the links. This holds even if the text starts with one, because the part before
  // it is then an empty string.
  return (
    <AppText selectable style={st.text}>
      {cutAtLinks(text).map((part, i) =>
        i % 2 ? (
          <Text
            key={i}
            role="link"
            style={st.link}
            onPress={() => void open(part, t('No se pudo abrir'))}
          >
            {part}
          </Text>
        ) : (
          part
        ),
      )}
    </AppText>
  );
}

const styles = (C: Tema) =>
  ({
    text: { fontSize: 16, lineHeight: 24 },
    link: { color: C.accent, textDecorationLine: 'underline' },
  }) as const;
