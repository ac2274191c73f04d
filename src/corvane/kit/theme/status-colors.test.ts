/*
 * Checks the colours of status badges and the two helpers that compute colours from hex codes.
 */
import { hexToRgba, lighten, statusStyle } from './status-colors';

// A custom colour counts only if it is a hex code: "blue" gives way to the status's own colour.
// "constructor", a property that plain objects inherit, gets the same grey as a missing status.
test.each([
  ['Past Due', undefined, '#FCA5A5'],
  ['in_progress', undefined, '#F59E0B'],
  ['Cancelled', undefined, '#F87171'],
  ['canceled', undefined, '#F87171'],
  ['Order Cancelled', undefined, '#EF5350'],
  ['sent', '10b981', '#10b981'],
  ['sent', ' #abc ', '#abc'],
  ['sent', 'blue', '#3B82F6'],
  ['constructor', undefined, '#9CA3AF'],
  [null, null, '#9CA3AF'],
])('the status %p with the colour %p is drawn in %s', (status, custom, fg) => {
  expect(statusStyle(status, custom).fg).toBe(fg);
});

test('a badge takes its ground and border from its colour', () => {
  expect(statusStyle('Past Due')).toEqual({
    fg: '#FCA5A5',
    bg: 'rgba(252, 165, 165, 0.18)',
    border: 'rgba(252, 165, 165, 0.4)',
  });
});

// Five digits are no valid hex colour, so the grey is used with the given alpha.
test.each([
  ['#fff', 0.5, 'rgba(255, 255, 255, 0.5)'],
  ['34C38F', 1, 'rgba(52, 195, 143, 1)'],
  ['#12ab5', 1, 'rgba(156,163,175,1)'],
  ['blue', 0.4, 'rgba(156,163,175,0.4)'],
])('hexToRgba(%s, %d)', (hex, alpha, text) => {
  expect(hexToRgba(hex, alpha)).toBe(text);
});

// Each channel moves towards 255 by the fraction: 0A is 10, and 10 + 245 × 0.22 rounds to 64,
// which is 40 in hex.
test.each([
  ['#0A84FF', 0.22, '#409fff'],
  ['#abc', 0.5, '#d5dde6'],
  ['blue', 0.5, 'blue'],
])('lighten(%s, %d)', (hex, fraction, text) => {
  expect(lighten(hex, fraction)).toBe(text);
});
