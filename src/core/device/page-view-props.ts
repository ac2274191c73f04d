import type { StyleProp, ViewStyle } from 'react-native';

/**
 * A page of the app's own, given as HTML with its libraries inlined. On the phone and in the
 * browser:
 * - the page sends a text to the app with `ReactNativeWebView.postMessage(text)`;
 * - the page receives `send` as the `data` of a "message" event on its `document`.
 *
 * The page can't navigate: tapped links go to `onLink`, and all other navigation is blocked.
 */
export type PageViewProps = {
  html: string;
  /** A text to send to the page once it has loaded, and again whenever the text changes. */
  send?: string;
  onMessage?: (text: string) => void;
  /** A link that was tapped: a web page, a mail, a call. Without this, links do nothing. */
  onLink?: (address: string) => void;
  /** Called if the page can't be shown. */
  onFail?: () => void;
  /** Whether the page can be scrolled. */
  scrolls?: boolean;
  /** Whether the page captures all drags, even vertical ones inside a list. For maps. */
  keepsDrags?: boolean;
  /** Stores no cookies, no local storage and no cached files. */
  incognito?: boolean;
  /** The page's label for screen readers. */
  label?: string;
  style?: StyleProp<ViewStyle>;
};
