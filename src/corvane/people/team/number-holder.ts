import type { CompanyNumber } from '@/corvane/live/phone/company-numbers-provider';

/** Whether a company number is that person's own. */
export const isHeldBy =
  (personId: number) =>
  ({ assigned_person_id }: CompanyNumber): boolean =>
    Number(assigned_person_id) === personId;
