import { fieldsOf, recordsOf } from '@/core/api/answers';
import { api } from '@/core/api/client';

import { unwrap } from '../settings/unwrap';

export type JobOpening = {
  id: number;
  title?: string | null;
  /** The type of employment, such as "full_time". */
  employment_type?: string | null;
  /** The store or factory with the open position. */
  workstation?: { company_name?: string | null } | null;
  /** The number of applications for this opening that are still to be reviewed. */
  pending_count?: number | null;
  is_active?: boolean | null;
};

export type JobApplication = {
  id: number;
  first_name?: string | null;
  last_name?: string | null;
  email?: string | null;
  job_opening?: { title?: string | null } | null;
  created_at?: string | null;
  status?: string | null;
};

const BASE = 'admin/careers';

/** Reads the paged list in a response's field `key`, and returns its rows. */
const rowsUnder = <Row extends object>(body: unknown, key: string): Row[] =>
  recordsOf(fieldsOf(unwrap(body, key)).data);

export async function fetchCareersJobs(): Promise<JobOpening[]> {
  const { data: body } = await api.get(`${BASE}/jobs`);
  return rowsUnder(body, 'jobs');
}

export async function fetchCareersApplications(params: object = {}): Promise<JobApplication[]> {
  const { data: body } = await api.get(`${BASE}/applications`, { params });
  return rowsUnder(body, 'applications');
}
