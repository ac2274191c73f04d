import { titled, joined } from '@/corvane/kit/format/words';
import { formatDate } from '@/corvane/kit/format/written-dates';

import type { JobApplication, JobOpening } from './api';

/** A job opening's second line, such as "Full Time · Corvane Chicago". */
export const jobDetails = ({ employment_type, workstation }: JobOpening): string =>
  titled(joined([employment_type, workstation?.company_name], ' · ')) || '—';

/** A job application's second line: position and date, or the e-mail if both are missing. */
export const applicationDetails = ({ job_opening, created_at, email }: JobApplication): string =>
  titled(joined([job_opening?.title, created_at && formatDate(created_at)], ' · ')) ||
  (email ?? '');
