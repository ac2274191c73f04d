/*
 * Checks which inputs become an instant, a day on the device's calendar, or null. The parsing
 * cases run both west and east of UTC, because only a date without a time may depend on the
 * device's zone.
 */
import { parseServerDate, toDate } from './server-date';
import { onDeviceIn } from './testing';

describe.each(['America/Chicago', 'Asia/Tokyo'])('in %s', (zone) => {
  onDeviceIn(zone);

  // A zone's offset is subtracted: 14:07 at +0530 is 08:37 UTC.
  test.each([
    ['2025-03-05 14:07:09', '2025-03-05T14:07:09.000Z'],
    ['2025-03-05T14:07:09.123456', '2025-03-05T14:07:09.000Z'],
    ['2025-03-05T14:07', '2025-03-05T14:07:00.000Z'],
    ['2025-03-05T14:07:09.123456Z', '2025-03-05T14:07:09.123Z'],
    ['2025-03-05T14:07:09-07:00', '2025-03-05T21:07:09.000Z'],
    ['2025-03-05 14:07:09+0530', '2025-03-05T08:37:09.000Z'],
    [' 2024-02-29 23:59:59 ', '2024-02-29T23:59:59.000Z'],
  ])('%s is the instant %s', (text, instant) => {
    expect(parseServerDate(text)?.toISOString()).toBe(instant);
  });

  test('a date alone is that day', () => {
    expect(parseServerDate('2025-01-05')).toEqual(new Date(2025, 0, 5));
  });

  // These fit the pattern but don't survive the round trip through `Date.UTC`: 30 February comes
  // back as 2 March.
  test.each(['2025-02-30', '2025-02-30 10:00:00', '2025-13-01', '0000-00-00 00:00:00'])(
    'the impossible %s is no date',
    (text) => expect(parseServerDate(text)).toBeNull(),
  );
});

test('a record’s date that is no text is none', () => {
  for (const odd of [7, {}, [null]]) expect(parseServerDate(odd as never)).toBeNull();
});

// Hour 25 also fits the pattern, but rolls over to 01:00 the next day.
test.each([null, undefined, '', 'abc', '5 March 2025', '2025-03-05 25:00', NaN, 0, new Date(NaN)])(
  '%p is no date',
  (input) => expect(toDate(input)).toBeNull(),
);
