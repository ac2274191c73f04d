import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';

import { isOpenable } from './link-rules';
import { isPageItself, isForeign } from './page-rules';
import type { PageViewProps } from './page-view-props';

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
  const [loads, setLoads] = useState(0);
  useEffect(() => {
    if (loads > 0 && send !== undefined) view.current?.postMessage(send);
  }, [loads, send]);

  return (
    <View style={[st.box, style]} aria-label={label}>
      <WebView
        ref={view}
        source={{ html, baseUrl: 'about:blank' }}
        // Addresses outside this list would be opened by the phone, unasked. The rule below decides.
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={({ url }) => {
          if (isPageItself(url)) return true;
          if (isOpenable(url)) onLink?.(url);
          return false;
        }}
        onMessage={({ nativeEvent }) => {
          if (!isForeign(nativeEvent.url)) onMessage?.(nativeEvent.data);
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
