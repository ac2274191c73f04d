/*
 * Turns the firm's offers into a dated list of jobs. Each offer with an order number yields a
 * build job and a delivery, which join two fixed jobs; the list is then cut to the recent past,
 * sorted by date and numbered. Dates are YYYY-MM-DD text in the firm's time zone, so comparing
 * them as text compares them in time.
 */
import type { ProductionEvent } from '@/corvane/production/calendar/calendar-item';

import { day, FIRM_ZONE } from '../clock';
import type { Offer } from './firm-sales';

export type FirmJob = Omit<ProductionEvent, 'order' | 'assignee'> & { date: string };

/**
 * These must be ids from `STAFF` in firm-people.ts.
 */
const [DANA, OWEN, AISHA, GUS] = [104, 105, 203, 204];

/**
 * Generates the firm's production schedule from 45 days ago on: production and delivery of each
 * order, and two other jobs.
 */
export function makeJobs(offers: Offer[]): FirmJob[] {
  const [today, first] = [day(0, FIRM_ZONE), day(-45, FIRM_ZONE)];
  // Goes by the date alone: a job due today is in progress whatever its start time.
  const status = (date: string) =>
    date < today ? 'completed' : date === today ? 'in_progress' : 'pending';
  const ofOrders = offers.flatMap(({ order, customer, begun, delivered }) => {
    if (order === null) return [];
    const about = { module: 'orders', data_id: order, created_by_person_id: AISHA };
    return [
      {
        ...about,
        title: `Build the booths for ${customer}`,
        date: begun,
        start_time: null,
        category: 'shop_job',
        assignee_person_id: OWEN,
      },
      {
        ...about,
        title: `Deliver to ${customer}`,
        date: delivered,
        start_time: '13:00:00',
        category: order % 3 ? 'delivery' : 'installation',
        description: 'Call half an hour ahead.',
        assignee_person_id: GUS,
      },
    ];
  });
  const others = [
    {
      title: 'Foam delivery for the cutting room',
      date: today,
      start_time: '14:00:00',
      category: 'delivery',
      created_by_person_id: DANA,
      assignee_person_id: OWEN,
    },
    {
      title: 'Service the sewing machines',
      date: day(2, FIRM_ZONE),
      start_time: '07:30:00',
      category: 'shop_job',
      created_by_person_id: OWEN,
    },
  ];
  // The cut applies to each job, not each order: if production began 60 days ago and delivery was
  // 30 days ago, just the delivery stays. Ids are given after sorting, so they follow the dates
  // and shift from day to day.
  return [...others, ...ofOrders]
    .filter(({ date }) => date >= first)
    .sort((a, b) => a.date.localeCompare(b.date))
    .map((job, i) => ({ id: i + 1, status: status(job.date), ...job }));
}
