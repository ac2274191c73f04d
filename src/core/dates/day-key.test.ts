/*
 * Checks that an all-day event keeps its day on devices far from its creator.
 */
import { allDayKey } from './day-key';
import { onDeviceIn } from './testing';

describe.each(['America/Los_Angeles', 'America/Chicago', 'Europe/Madrid', 'Asia/Tokyo'])(
  'in %s',
  (zone) => {
    onDeviceIn(zone);

    test.each([
      ['nowhere', '2026-01-03'],
      ['UTC', '2026-01-03T00:00:00.000000Z'],
      ['New York', '2026-01-03T05:00:00Z'],
      ['Honolulu', '2026-01-03 10:00:00'],
      ['Madrid', '2026-01-02T23:00:00Z'],
    ])('what takes all day stays on its day, written in %s', (_, start) => {
      // Madrid's midnight is 23:00 UTC on the 2nd; elsewhere, four added hours make it 03:00 on
      // the 3rd.
      expect(allDayKey(start)).toBe('2026-01-03');
    });
  },
);
