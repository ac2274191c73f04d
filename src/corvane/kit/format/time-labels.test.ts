/*
 * Checks the labels of times in chats and calls against a fixed clock in Chicago. Each row gives
 * one time and its text in four formats; `formatMessageTime` shows the same clock time for all of
 * them.
 */
import { onDeviceIn } from '@/core/dates/testing';

import { chatListTime } from './chat-times';
import {
  formatCallTime,
  formatConversationTime,
  formatDateLabel,
  formatMessageTime,
} from './time-labels';

onDeviceIn('America/Chicago');
// A Wednesday just after midnight, so that yesterday ended only half an hour ago.
beforeEach(() => jest.useFakeTimers({ now: new Date('2025-03-12T00:30-05:00') }));
afterEach(() => jest.useRealTimers());

// March 6 is 5 days and 23 hours before today's midnight, which rounds to 6 and still gets a
// weekday; March 5 is 7 days back and gets a date. The time without an offset is UTC, so 15:05 is
// 9:05 in Chicago.
test.each([
  ['2025-03-12T09:05-05:00', '9:05 AM', 'Today, 9:05 AM', 'Today', '9:05 AM'],
  ['2025-03-11T09:05-05:00', 'Mar 11', 'Yesterday, 9:05 AM', 'Yesterday', 'Yesterday'],
  // Between this day and today the clocks change: March 9 has only 23 hours.
  ['2025-03-06T09:05-06:00', 'Mar 06', 'Mar 6, 9:05 AM', 'Thursday', 'Thursday'],
  ['2025-03-05T09:05-06:00', 'Mar 05', 'Mar 5, 9:05 AM', 'Mar 5, 2025', '3/5/25'],
  ['2024-03-05 15:05:00', 'Mar 05', 'Mar 5, 2024, 9:05 AM', 'Mar 5, 2024', '3/5/24'],
  ['2025-03-13T09:05-05:00', 'Mar 13', 'Mar 13, 9:05 AM', 'Thursday', 'Thursday'],
])('%s', (time, inConversation, inCalls, ofDay, inChats) => {
  expect(formatMessageTime(time)).toBe('09:05 AM');
  expect(formatConversationTime(time)).toBe(inConversation);
  expect(formatCallTime(time)).toBe(inCalls);
  expect(formatDateLabel(time)).toBe(ofDay);
  expect(chatListTime(time)).toBe(inChats);
});

test('a time that cannot be read is no text', () => expect(formatCallTime('soon')).toBe(''));
