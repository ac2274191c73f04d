import { clockTime, english, labelOf, recentDay, type ServerTime } from './time-labels';

/** "9:05 AM" */
export const formatTime = (time: ServerTime): string => labelOf(time, clockTime);

/** "Mar 5, 9:05 AM" */
export const formatDateTime = (time: ServerTime): string =>
  labelOf(
    time,
    (date) => `${english(date, { month: 'short', day: 'numeric' })}, ${clockTime(date)}`,
  );

/** "9:05 AM" today, then "Yesterday", the weekday for the rest of the week, then "3/5/25". */
export const chatListTime = (time: ServerTime): string =>
  labelOf(time, (date) => {
    const day = recentDay(date);
    if (day === 'Today') return clockTime(date);
    return day ?? english(date, { month: 'numeric', day: 'numeric', year: '2-digit' });
  });
