/*
 * Shows the app's HTML in a native web view and carries texts both ways. Tapped links and the
 * page's own texts arrive through the same `onMessage`, so the inserted script puts a random mark
 * before each link, and `hear` sorts them by it. The mark is kept in state, because a new one on
 * each render would change the HTML and load the page again.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';

import { isOpenable } from './link-rules';
import { isForeign, isPageItself, withScript } from './page-rules';
import type { PageViewProps } from './page-view-props';
import { randomId } from './random-id';

export function PageView({
  html,
  send,
  onMessage,
  onLink,
  onFail,
  scrolls = true,
  keepsDrags = false,
  incognito = false,
  label,
  style,
}: PageViewProps) {
  const view = useRef<WebView>(null);
  // Counts finished loads instead of keeping a flag, so that a second load runs the effect again
  // and the new document gets `send` too.
  const [loads, setLoads] = useState(0);
  /** A random prefix that tells link messages from the page's own messages. */
  const [linkMark] = useState(randomId);
  useEffect(() => {
    if (loads > 0 && send !== undefined) view.current?.postMessage(send);
  }, [loads, send]);

  const hear = (text: string) => {
    if (!text.startsWith(linkMark)) return onMessage?.(text);
    const link = text.slice(linkMark.length);
    if (isOpenable(link)) onLink?.(link);
  };

  return (
    <View style={[st.box, style]} aria-label={label}>
      <WebView
        ref={view}
        source={{
          html: withScript(
            html,
            `tellLinks((link) => ReactNativeWebView.postMessage('${linkMark}' + link))`,
          ),
          baseUrl: 'about:blank',
        }}
        // Android would open URLs outside this list in the browser. Allow all; the callback below
        // decides.
        originWhitelist={['*']}
        // Block navigation that the page starts itself. Tapped links arrive through `onMessage`.
        onShouldStartLoadWithRequest={({ url }) => isPageItself(url)}
        onMessage={({ nativeEvent }) => {
          // An external iframe inside the page can post messages too. They are dropped by their
          // http or https URL before the mark is looked at.
          if (!isForeign(nativeEvent.url)) hear(nativeEvent.data);
        }}
        onLoadEnd={() => setLoads((count) => count + 1)}
        onError={onFail}
        onRenderProcessGone={onFail}
        setSupportMultipleWindows={false}
        allowFileAccess={false}
        mixedContentMode="never"
        thirdPartyCookiesEnabled={false}
        domStorageEnabled={!incognito}
        cacheEnabled={!incognito}
        incognito={incognito}
        scrollEnabled={scrolls}
        showsVerticalScrollIndicator={scrolls}
        showsHorizontalScrollIndicator={false}
        overScrollMode="never"
        nestedScrollEnabled={keepsDrags}
        style={st.page}
      />
    </View>
  );
}

const st = StyleSheet.create({
  box: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  page: { backgroundColor: 'transparent' },
});
