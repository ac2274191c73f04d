import type { StyleProp, ViewStyle } from 'react-native';

/**
 * A page of the app's own, given as HTML text, libraries included. On the phone and in the browser
 * alike it talks to the app so:
 * - it says something with `ReactNativeWebView.postMessage(text)`;
 * - it hears `send` as the `data` of the event "message" on its `document`.
 *
 * It stays where it is: the links that a person taps in it go to `onLink`, all other ways out are closed.
 */
export type PageViewProps = {
  html: string;
  /** A text for the page. It is sent when the page has loaded, and again whenever it changes. */
  send?: string;
  onMessage?: (text: string) => void;
  /** A link that was tapped: a web page, a mail, a call. Without this, links do nothing. */
  onLink?: (address: string) => void;
  /** The page could not be shown. */
  onFail?: () => void;
  /** Whether the page scrolls by itself. */
  scrolls?: boolean;
  /** Whether the page gets every drag, even up and down inside a list: for maps. */
  keepsDrags?: boolean;
  /** Leaves nothing behind: no cookies, no storage, no cached files. */
  incognito?: boolean;
  /** What the page is, for people who can't see it. */
  label?: string;
  style?: StyleProp<ViewStyle>;
};
