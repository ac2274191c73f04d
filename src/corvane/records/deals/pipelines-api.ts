import { api } from '@/core/api/client';
import { path } from '@/core/api/path';

/** Resolves to the new pipeline's id, as far as the server names it. */
export async function createPipeline(name: string): Promise<number | null> {
  const { data: body } = await api.post('admin/pipelines', { name });
  return body?.data?.id ?? null;
}

export async function renamePipeline(id: number, name: string): Promise<void> {
  await api.put(path`admin/pipelines/${id}`, { name });
}

export async function deletePipeline(id: number): Promise<void> {
  await api.delete(path`admin/pipelines/${id}`);
}

export async function createStage(
  pipeline_id: number,
  name: string,
  position: number,
): Promise<void> {
  await api.post('admin/pipelines/stages', { name, position, pipeline_id });
}

export async function renameStage(id: number, name: string): Promise<void> {
  await api.put(path`admin/pipelines/stages/${id}`, { name });
}

export async function deleteStage(id: number): Promise<void> {
  await api.delete(path`admin/pipelines/stages/${id}`);
}
