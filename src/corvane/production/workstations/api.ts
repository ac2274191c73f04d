/*
 * Reads and saves workstations through the shared API client. Reading smooths over differences in
 * the response, and saving goes through `bodyOf`.
 */
import { recordIn, fieldsOf } from '@/core/api/answers';
import type { Stored } from '@/core/api/change-record';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { listOf } from '@/corvane/kit/data/list-of';

import type { WorkstationRecord } from './workstation-record';
import { bodyOf } from './workstation-values';

export async function fetchWorkstations(): Promise<WorkstationRecord[]> {
  const { data } = await api.get('admin/workstations', { params: { per_page: 'all' } });
  return listOf(data);
}

const recordPath = (id: number) => path`admin/workstation/${id}`;

/** Fetches a workstation. Resolves to null if the response has none. */
export async function fetchWorkstation(id: number): Promise<WorkstationRecord | null> {
  // The record may be wrapped in `workstation` or be the content itself.
  const content = recordIn((await api.get(recordPath(id))).data);
  const record = fieldsOf(content.workstation ?? content) as WorkstationRecord;
  // A record without an id counts as missing. `??` fills in a null company name but keeps an empty
  // one.
  return record.id ? { ...record, company_name: record.company_name ?? record.name } : null;
}

export const storedWorkstation = (id: number): Stored<WorkstationRecord> => ({
  name: recordPath(id),
  read: () => fetchWorkstation(id),
  // Sends just the fields that `bodyOf` picks, not the whole record.
  write: (place) => api.put(recordPath(id), bodyOf(place)),
});
