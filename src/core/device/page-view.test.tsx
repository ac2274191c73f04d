import { render, screen } from '@testing-library/react-native';
import type { ReactTestInstance } from 'react-test-renderer';

import { PageView } from './page-view';

// A plain string as the component renders a host element, whose props the test can read.
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

test('only a tapped link leads out of a page, never one that it opens by itself', async () => {
  const onLink = jest.fn();
  const onMessage = jest.fn();
  render(<PageView html="<!doctype html><p>Hi" label="Page" {...{ onLink, onMessage }} />);
  const [webView] = screen.getByLabelText('Page').children as ReactTestInstance[];
  const { source, onShouldStartLoadWithRequest, ...view } = webView!.props;

  expect(onShouldStartLoadWithRequest({ url: 'about:blank' })).toBe(true);
  expect(onShouldStartLoadWithRequest({ url: 'https://example.com/' })).toBe(false);
  expect(onLink).not.toHaveBeenCalled();

  // The page's link script marks tapped links with a prefix. Other messages come from the page
  // itself.
  const [, mark] = /postMessage\('(.+?)'/.exec(source.html)!;
  const hear = (data: string, url = 'about:blank') =>
    view.onMessage({ nativeEvent: { data, url } });
  // Of these four messages, the first reaches `onLink`. The second has a scheme that `isOpenable`
  // refuses, the third comes from a foreign URL, and the last has no mark, so it goes to
  // `onMessage`.
  hear(`${mark}https://example.com/`);
  hear(`${mark}intent://example.com`);
  hear(`${mark}https://example.com/2`, 'https://example.com/');
  hear('https://example.com/3');
  expect(onLink.mock.calls).toEqual([['https://example.com/']]);
  expect(onMessage.mock.calls).toEqual([['https://example.com/3']]);
});
