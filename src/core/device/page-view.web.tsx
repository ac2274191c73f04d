/*
 * Shows the app's HTML in an iframe and talks to it over a `MessageChannel`. The inserted script
 * creates the channel and posts one port to the parent window with the key; `greet` checks that
 * message through `lineOf` and keeps the port as `line`. From then on texts and links arrive in
 * `hear` as separate fields, and `send` goes out through `line`.
 */
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isOpenable } from './link-rules';
import { lineOf, withScript } from './page-rules';
import type { PageViewProps } from './page-view-props';
import { randomId } from './random-id';

/** In the browser the page runs in a sandboxed iframe, without access to the app's origin. */
export function PageView({
  html,
  send,
  onMessage,
  onLink,
  scrolls = true,
  label,
  style,
}: PageViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  // Stays the same across renders, since a new key would change `srcDoc` and reload the iframe.
  const [key] = useState(randomId);
  const [line, setLine] = useState<MessagePort | null>(null);

  // The port's handler is set once per handshake, yet the effect event calls the `onMessage` and
  // `onLink` of the latest render.
  const hear = useEffectEvent(({ data }: MessageEvent<{ text?: string; link?: string }>) => {
    if (data.text !== undefined) onMessage?.(data.text);
    else if (data.link && isOpenable(data.link)) onLink?.(data.link);
  });
  // Listen before the iframe starts loading, so that its handshake isn't missed.
  useLayoutEffect(() => {
    const greet = (event: MessageEvent) => {
      const opened = lineOf(event, frame.current?.contentWindow, key);
      if (!opened) return;
      // Setting `onmessage` also starts the port, so messages that the page posted before this
      // point are delivered now.
      opened.onmessage = (message) => hear(message);
      setLine(opened);
    };
    window.addEventListener('message', greet);
    return () => window.removeEventListener('message', greet);
  }, [key]);
  // A page that loads again shakes hands with a new port, which changes `line` and sends the text
  // again. The page starts its port on "load", so a text posted earlier waits in the queue until
  // then.
  useEffect(() => {
    if (send !== undefined) line?.postMessage(send);
  }, [line, send]);

  return (
    <View style={[st.box, style]}>
      <iframe
        ref={frame}
        title={label}
        srcDoc={withScript(html, `(${openLine})(${JSON.stringify(key)})`)}
        sandbox="allow-scripts"
        scrolling={scrolls ? undefined : 'no'}
        style={{ flex: '1 1 0', minHeight: 0, width: '100%', border: 0 }}
      />
    </View>
  );
}

/** A script for the page: provides `ReactNativeWebView` as the phone's web view does. */
const openLine = `function (key) {
  const { port1: line, port2: end } = new MessageChannel();
  window.ReactNativeWebView = { postMessage: (text) => line.postMessage({ text: String(text) }) };
  addEventListener('load', () => {
    line.onmessage = ({ data }) => document.dispatchEvent(new MessageEvent('message', { data }));
  });
  tellLinks((link) => line.postMessage({ link }));
  parent.postMessage({ page: key }, '*', [end]);
}`;

const st = StyleSheet.create({ box: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' } });
