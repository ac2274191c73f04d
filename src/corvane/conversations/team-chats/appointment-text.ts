import { clockTime, english } from '@/corvane/kit/format/time-labels';

type Appointment = {
  title: string;
  /** The day, formatted like "2025-03-07". */
  date: string;
  /** The start time in 24-hour format, such as "14:05". */
  startTime: string;
  allDay: boolean;
};

/** The chat message that announces an appointment: "… Site visit — Friday, March 7 at 2:05 PM". */
export const appointmentText = (appointment: Appointment): string =>
  `📅 Appointment booked: ${appointment.title} — ${whenText(appointment)}`.trim();

/** Formats the time of an appointment like "Friday, March 7 at 2:05 PM". */
export function whenText({ date, startTime, allDay }: Omit<Appointment, 'title'>): string {
  const [year = 2000, month = 1, day = 1] = numbersOf(date, '-');
  const when = english(new Date(year, month - 1, day), {
    weekday: 'long',
    month: 'long',
    day: 'numeric',
  });
  return allDay ? when : `${when} at ${timeOf(startTime)}`;
}

/** Formats on a fixed date, since a daylight saving change would shift the time. */
function timeOf(startTime: string): string {
  const [hour = 0, minute = 0] = numbersOf(startTime || '09:00', ':');
  return clockTime(new Date(2000, 0, 1, hour, minute));
}

const numbersOf = (text: string, separator: string): (number | undefined)[] =>
  text.split(separator).map((part) => Number.parseInt(part, 10) || undefined);
