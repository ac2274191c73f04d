import { parseServerDate } from '@/core/dates/server-date';

import type { CalendarItem } from './calendar-item';

/** The height of an hour, in dp: one per minute. */
export const HOUR_H = 60;

/** The length of an item without an end time, in minutes. */
const USUAL_LENGTH = 60;

export type PlacedItem = {
  item: CalendarItem;
  /** The start and end of the item, in minutes after midnight. */
  start: number;
  end: number;
  /** Overlapping items share the width: this item's column, and the number of columns. */
  col: number;
  cols: number;
};

/** Positions one day's items on the hour grid. Those without a start time are returned as `allDay`. */
export function layout(items: CalendarItem[]): { timed: PlacedItem[]; allDay: CalendarItem[] } {
  const timed: PlacedItem[] = [];
  const allDay: CalendarItem[] = [];
  for (const item of items) {
    const start = minutesOf(item.startAt);
    if (start === null) {
      allDay.push(item);
      continue;
    }
    const end = minutesOf(item.endAt) ?? 0;
    timed.push({ item, start, end: end > start ? end : start + USUAL_LENGTH, col: 0, cols: 1 });
  }
  timed.sort((a, b) => a.start - b.start || a.end - b.end);

  for (const cluster of clustersOf(timed)) {
    /** The end of each column's last item, in minutes after midnight. */
    const columns: number[] = [];
    for (const placed of cluster) {
      const free = columns.findIndex((end) => end <= placed.start);
      placed.col = free === -1 ? columns.length : free;
      columns[placed.col] = placed.end;
    }
    for (const placed of cluster) placed.cols = columns.length;
  }
  return { timed, allDay };
}

/** Groups items that overlap, directly or through others. Items that only touch aren't grouped. */
function clustersOf(timed: PlacedItem[]): PlacedItem[][] {
  const clusters: PlacedItem[][] = [];
  let clusterEnd = -1;
  for (const placed of timed) {
    if (placed.start >= clusterEnd) clusters.push([]);
    clusters.at(-1)!.push(placed);
    clusterEnd = Math.max(clusterEnd, placed.end);
  }
  return clusters;
}

/** Converts a time to minutes after midnight on the device's clock. Without a zone, it is local time. */
export function minutesOf(text: string | null | undefined): number | null {
  const wallClock = parseServerDate(`${text}Z`);
  if (wallClock) return wallClock.getUTCHours() * 60 + wallClock.getUTCMinutes();
  const instant = parseServerDate(text);
  return instant && instant.getHours() * 60 + instant.getMinutes();
}
