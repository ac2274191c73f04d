import { api } from '@/core/api/client';
import { makeOnce } from '@/core/api/make-once';
import { path } from '@/core/api/path';
import { listOf } from '@/corvane/kit/data/list-of';

import type { Pipeline } from './deal';

type Named = { id: number; name?: string | null };

/**
 * Resolves to the new pipeline's id, as far as the server names it. Knowing the newest one that was
 * there before, it finds a pipeline whose answer was lost, in place of making it twice.
 */
export async function createPipeline(name: string, newestId = Infinity): Promise<number | null> {
  return makeOnce<number | null, number>({
    what: ['pipeline', name],
    make: async () => {
      const { data: body } = await api.post('admin/pipelines', { name });
      return body?.data?.id ?? null;
    },
    before: newestId,
    find: async (newest) => madeSince(await readPipelines(), name, newest),
  });
}

const readPipelines = async () => listOf<Pipeline>((await api.get('admin/pipelines')).data);

const madeSince = (rows: Named[], name: string, newestId: number) =>
  rows.find((row) => row.name === name && row.id > newestId)?.id;

export async function renamePipeline(id: number, name: string): Promise<void> {
  await api.put(path`admin/pipelines/${id}`, { name });
}

export async function deletePipeline(id: number): Promise<void> {
  await api.delete(path`admin/pipelines/${id}`);
}

/** Takes the newest stage that was there before, as `createPipeline` does. */
export async function createStage(
  pipeline_id: number,
  name: string,
  position: number,
  newestId = Infinity,
): Promise<void> {
  const stage = { name, position, pipeline_id };
  await makeOnce<unknown, number>({
    what: ['stage', stage],
    make: () => api.post('admin/pipelines/stages', stage),
    before: newestId,
    find: async (newest) => {
      const pipeline = (await readPipelines()).find(({ id }) => id === pipeline_id);
      return madeSince(pipeline?.stages ?? [], name, newest);
    },
  });
}

export async function renameStage(id: number, name: string): Promise<void> {
  await api.put(path`admin/pipelines/stages/${id}`, { name });
}

export async function deleteStage(id: number): Promise<void> {
  await api.delete(path`admin/pipelines/stages/${id}`);
}
