/*
 * Renders the page with a fake WebView and calls its callbacks by hand, in the order in which a
 * page would load, redirect and follow links.
 */
import { render, screen } from '@testing-library/react-native';
import { openBrowserAsync } from 'expo-web-browser';

import { WebPage } from './web-page';

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
jest.mock('expo-web-browser', () => ({ openBrowserAsync: jest.fn() }));

/**
 * The last three resemble the page's address but have another origin: a longer host, a user name
 * before the `@`, and `http`. The slash after the origin in the prefix check rules out the first
 * two of these.
 */
const FOREIGN = [
  'https://evil.example/',
  'https://viewer.example.evil.example/',
  'https://viewer.example@evil.example/',
  'http://viewer.example/',
];

test('only its own site is shown in the app, and links to others open in the browser', () => {
  const onFail = jest.fn();
  render(<WebPage address="https://viewer.example/v?url=x" label="Plan" onFail={onFail} />);
  const view = screen.getByLabelText('Plan').props;
  const may = (url: string) => view.onShouldStartLoadWithRequest({ url });

  // `onLoadEnd` hasn't run yet, so this counts as a redirect: the page fails and no browser opens.
  expect(may(FOREIGN[0]!)).toBe(false);
  expect(onFail).toHaveBeenCalledTimes(1);
  expect(openBrowserAsync).not.toHaveBeenCalled();

  view.onLoadEnd();
  expect(['about:blank', 'https://viewer.example/page/2'].map(may)).toEqual([true, true]);
  expect(FOREIGN.map(may)).toEqual(FOREIGN.map(() => false));
  expect(jest.mocked(openBrowserAsync).mock.calls).toEqual(FOREIGN.map((url) => [url]));

  // Android doesn't call `onShouldStartLoadWithRequest` for every navigation, so `onLoadStart`
  // checks again.
  view.onLoadStart({ nativeEvent: { url: 'https://viewer.example/page/2' } });
  expect(onFail).toHaveBeenCalledTimes(1);
  view.onLoadStart({ nativeEvent: { url: FOREIGN[0] } });
  expect(onFail).toHaveBeenCalledTimes(2);
});
