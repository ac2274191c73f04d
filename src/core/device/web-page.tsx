import { useRef } from 'react';
import { WebView } from 'react-native-webview';

import { openInApp } from './links';

type Props = {
  address: string;
  /** The page's label for screen readers. */
  label: string;
  onLoad?: () => void;
  /** Called when the page failed to load, or navigated to another site. */
  onFail: () => void;
};

/**
 * An external web page inside a screen, with no channel to the app (`PageView` is for our own
 * pages). Navigation is limited to the page's origin, since Android gives a page the app's
 * permissions, such as the microphone.
 */
export function WebPage({ address, label, onLoad, onFail }: Props) {
  const { origin } = new URL(address);
  const isOfTheSite = (url: string) => url === 'about:blank' || url.startsWith(`${origin}/`);
  const loaded = useRef(false);

  const mayOpen = (url: string) => {
    if (isOfTheSite(url)) return true;
    // Before the first load, another origin means a redirect, not a tapped link.
    if (loaded.current) void openInApp(url);
    else onFail();
    return false;
  };

  return (
    <WebView
      source={{ uri: address }}
      // Android would open URLs outside this list in the browser. Allow all; the callback below
      // decides.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => mayOpen(url)}
      // Android skips the callback above for form posts, and when the callback is slow: check again
      // here.
      onLoadStart={({ nativeEvent }) => !isOfTheSite(nativeEvent.url) && onFail()}
      onLoadEnd={() => {
        loaded.current = true;
        onLoad?.();
      }}
      onError={onFail}
      onHttpError={({ nativeEvent }) => nativeEvent.url === address && onFail()}
      onRenderProcessGone={onFail}
      setSupportMultipleWindows={false}
      javaScriptCanOpenWindowsAutomatically={false}
      allowFileAccess={false}
      mixedContentMode="never"
      accessibilityLabel={label}
    />
  );
}
