import { clockTime, english, labelOf, recentDay, type ServerTime } from './time-labels';

/** Formats a time as "9:05 AM". */
export const formatTime = (time: ServerTime): string => labelOf(time, clockTime);

/** Formats a time as "Mar 5, 9:05 AM". */
export const formatDateTime = (time: ServerTime): string =>
  labelOf(
    time,
    (date) => `${english(date, { month: 'short', day: 'numeric' })}, ${clockTime(date)}`,
  );

/**
 * Formats a message's time for the list of chats: "9:05 AM" today, then "Yesterday", the weekday
 * for the rest of the week, then "3/5/25".
 */
export const chatListTime = (time: ServerTime): string =>
  labelOf(time, (date) => {
    const day = recentDay(date);
    if (day === 'Today') return clockTime(date);
    return day ?? english(date, { month: 'numeric', day: 'numeric', year: '2-digit' });
  });
