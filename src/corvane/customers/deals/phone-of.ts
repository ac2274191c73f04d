import type { Opportunity } from '@/corvane/records/deals/deal';

/** The number of the person that a deal is with, if they have one. */
export const phoneOf = ({ person }: Opportunity): string =>
  typeof person === 'object' ? (person?.phone ?? '') : '';
