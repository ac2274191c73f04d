/*
 * Checks parsing, wording and writing back together, including padding, times out of range, which
 * are clamped, and unreadable text, which becomes 9:00 AM.
 */
import { readTime, timeInWords, writeTime } from './time-of-day';

test.each([
  ['13:05', '1:05 PM', '13:05'],
  ['00:30', '12:30 AM', '00:30'],
  [' 7:45 ', '7:45 AM', '07:45'],
  ['12:00', '12:00 PM', '12:00'],
  ['25:99', '11:59 PM', '23:59'],
  ['', '9:00 AM', '09:00'],
  ['noon', '9:00 AM', '09:00'],
])('%j reads %s', (value, words, written) => {
  expect(timeInWords(readTime(value))).toBe(words);
  expect(writeTime(readTime(value))).toBe(written);
});
