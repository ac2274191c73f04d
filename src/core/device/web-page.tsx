import { useRef } from 'react';
import { WebView } from 'react-native-webview';

import { openInApp } from './links';

type Props = {
  address: string;
  /** What the page is, for people who can't see it. */
  label: string;
  onLoad?: () => void;
  /** The page could not be shown, or made way for one of another site. */
  onFail: () => void;
};

/**
 * A page of somebody else's, inside a screen. It can't talk to the app. `PageView` has our own.
 * Android lets a page use all that the app may use, such as the microphone: only its own site stays here.
 */
export function WebPage({ address, label, onLoad, onFail }: Props) {
  const { origin } = new URL(address);
  const isOfTheSite = (url: string) => url === 'about:blank' || url.startsWith(`${origin}/`);
  const loaded = useRef(false);

  const mayOpen = (url: string) => {
    if (isOfTheSite(url)) return true;
    // Nobody can have tapped a link before there is a page.
    if (loaded.current) void openInApp(url);
    else onFail();
    return false;
  };

  return (
    <WebView
      source={{ uri: address }}
      // Addresses outside this list would be opened by the phone, unasked. The rule below decides.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => mayOpen(url)}
      // Android doesn't ask about forms that are sent, nor waits long for an answer.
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
