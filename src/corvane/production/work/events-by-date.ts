import { formatDate } from '@/corvane/kit/format/written-dates';
import type { ProductionEvent } from '@/corvane/production/calendar/calendar-item';
import { normalizeEvent } from '@/corvane/production/calendar/calendar-items';

export type EventsOfDay = { date: string; title: string; events: ProductionEvent[] };

/** Groups events by day. Events without a day come first. */
export function groupEventsByDate(events: ProductionEvent[]): EventsOfDay[] {
  const days = new Map<string, ProductionEvent[]>();
  for (const event of events) {
    const date = event.date ?? '';
    days.set(date, [...(days.get(date) ?? []), event]);
  }
  return [...days]
    .sort(([a], [b]) => texts.compare(a, b))
    .map(([date, ofDay]) => ({ date, title: titleOf(ofDay[0]!), events: ofDay }));
}

const texts = new Intl.Collator();

/** Formats the day on which the production calendar shows the event. */
const titleOf = (event: ProductionEvent) => formatDate(normalizeEvent(event).date);
