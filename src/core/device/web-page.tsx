import { WebView } from 'react-native-webview';

import { isWebAddress } from './link-rules';

type Props = {
  address: string;
  /** What the page is, for people who can't see it. */
  label: string;
  onLoad?: () => void;
  /** The page could not be shown. */
  onFail?: () => void;
};

/** A page of somebody else's, inside a screen. It can't talk to the app. `PageView` has our own. */
export function WebPage({ address, label, onLoad, onFail }: Props) {
  return (
    <WebView
      source={{ uri: address }}
      // Addresses outside this list would be opened by the phone, unasked. The rule below decides.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => url === 'about:blank' || isWebAddress(url)}
      onLoadEnd={onLoad}
      onError={onFail}
      onHttpError={({ nativeEvent }) => nativeEvent.url === address && onFail?.()}
      onRenderProcessGone={onFail}
      setSupportMultipleWindows={false}
      javaScriptCanOpenWindowsAutomatically={false}
      allowFileAccess={false}
      mixedContentMode="never"
      accessibilityLabel={label}
    />
  );
}
