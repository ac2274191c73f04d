/*
 * Checks both written formats in a zone behind UTC and one ahead. Midnight UTC counts as a plain
 * day: read as an instant, it would be January 4 in Chicago.
 */
import { onDeviceIn } from '@/core/dates/testing';

import { formatDate, formatMonthDay } from './written-dates';

describe.each(['America/Chicago', 'Asia/Tokyo'])('dates in %s', (zone) => {
  onDeviceIn(zone);

  test('a date alone is the same day everywhere, and none is a dash', () => {
    const shown = ['2025-01-05', '2025-01-05T00:00:00.000000Z', 'soon', null].map((date) => [
      formatDate(date),
      formatMonthDay(date),
    ]);
    expect(shown).toEqual([
      ['Jan 5, 2025', 'Jan 5'],
      ['Jan 5, 2025', 'Jan 5'],
      ['—', '—'],
      ['—', '—'],
    ]);
  });
});
