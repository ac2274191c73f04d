import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { openLink } from '@/core/device/links';
import { PageView } from '@/core/device/page-view';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';

import { emailBodyPage } from './body-page';
import { decodeHtmlEntities, htmlToText } from './html-to-text';

type Props = { html?: string | null; plain?: string | null };

const TALLEST = 4000;

/** The body of a mail: its HTML, in a web view as tall as the content, or else its plain text. */
export function EmailBody({ html, plain }: Props) {
  // Some mails have an empty HTML part besides their plain text.
  return html && (htmlToText(html, 1) || /<img/i.test(html)) ? (
    <HtmlBody key={html} html={html} />
  ) : (
    <View style={[styles.box, styles.padded]}>
      <Text selectable style={styles.text}>
        {decodeHtmlEntities(plain) || 'No content available'}
      </Text>
    </View>
  );
}

function HtmlBody({ html }: { html: string }) {
  const [page] = useState(() => emailBodyPage(html));
  const [height, setHeight] = useState(240);
  const measure = (text: string) => {
    const told = Number(text);
    if (told > 0) setHeight(Math.min(told + 24, TALLEST));
  };
  // A mail taller than the maximum height scrolls inside its view.
  const scrolls = height === TALLEST;
  return (
    <PageView
      html={page}
      label="Message"
      scrolls={scrolls}
      keepsDrags={scrolls}
      incognito
      onMessage={measure}
      onLink={(address) => void openLink(address)}
      style={[styles.box, { height }]}
    />
  );
}

const styles = StyleSheet.create({
  box: {
    flexGrow: 0,
    flexShrink: 0,
    marginHorizontal: spacing.lg,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface1,
  },
  padded: { padding: spacing.lg },
  text: { fontFamily: fonts.regular, fontSize: 15, lineHeight: 24, color: colors.text },
});
