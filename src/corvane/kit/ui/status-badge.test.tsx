/*
 * Checks which text a badge takes from plain values and records, and that a status without usable
 * text renders nothing.
 */
import { render, screen } from '@testing-library/react-native';

import { StatusBadge } from './status-badge';

test.each([
  ['in progress', 'in progress'],
  [0, '0'],
  [true, 'true'],
  [{ name: 'Vor' }, 'Vor'],
  [{ name: '', title: 'Won' }, 'Won'],
])('the badge of %p says %s', (status, text) => {
  render(<StatusBadge status={status} />);
  expect(screen.getByText(text)).toBeVisible();
});

// A number is a valid status by itself, as 0 is above, but not as a record's `title`.
test.each(['', null, { name: null, title: 3 }])('%p has no badge', (status) => {
  render(<StatusBadge status={status} />);
  expect(screen.toJSON()).toBeNull();
});
