import { contentOf, fieldsOf } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { listOf } from '@/corvane/kit/data/list-of';

import type { WorkstationRecord } from './workstation-record';
import type { WorkstationBody } from './workstation-values';

export async function fetchWorkstations(): Promise<WorkstationRecord[]> {
  const { data } = await api.get('admin/workstations', { params: { per_page: 'all' } });
  return listOf(data);
}

const recordPath = (id: number) => path`admin/workstation/${id}`;

/** Null where the answer holds no such place. */
export async function fetchWorkstation(id: number): Promise<WorkstationRecord | null> {
  const content = contentOf((await api.get(recordPath(id))).data);
  const record = fieldsOf(content.workstation ?? content);
  return record.id ? (record as WorkstationRecord) : null;
}

export async function updateWorkstation(id: number, body: WorkstationBody): Promise<void> {
  await api.put(recordPath(id), body);
}
