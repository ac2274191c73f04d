/*
 * Creates, renames and deletes pipelines and their stages on the server. Creation goes through
 * createOnce and renaming through carryOut, and both are given a way to look up the current state
 * in the list of pipelines. Stages have no list of their own, so they are found inside their
 * pipelines.
 */
import { recordIn } from '@/core/api/answers';
import { carryOut, deleteRecord } from '@/core/api/carry-out';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { createOnce } from '@/corvane/kit/data/create-once';
import { pipelinesIn, type Pipeline } from '@/corvane/records/opportunities/opportunity';

type Named = { id: number; name?: string | null };

const readPipelines = async () => pipelinesIn((await api.get('admin/pipelines')).data);
const inWords = ({ name }: Named) => [name];

/** Creates a pipeline. Resolves to its id, or to null if the server doesn't return one. */
export async function createPipeline(name: string, newest?: number): Promise<number | null> {
  // Gets the request, a way to list what exists, and the newest id known before.
  const made = await createOnce<Named>({
    kind: 'pipeline',
    sent: { name },
    make: async () => recordIn((await api.post('admin/pipelines', { name })).data),
    list: readPipelines,
    newest,
    inWords,
  });
  return made.id ?? null;
}

/**
 * The rename helper is declared further down, which works because it is first called after the
 * module has loaded.
 */
export const renamePipeline = (id: number, name: string): Promise<void> =>
  rename(path`admin/pipelines/${id}`, name, (all) => all.find((one) => one.id === id));

/**
 * There is no endpoint to read one pipeline or stage, so an unconfirmed rename is checked in the
 * list.
 */
const rename = (place: string, name: string, findIn: (all: Pipeline[]) => Named | undefined) =>
  carryOut(
    'admin/pipelines',
    () => api.put(place, { name }),
    (now) => findIn(pipelinesIn(now))?.name === name,
  );

export const deletePipeline = (id: number) => deleteRecord(path`admin/pipelines/${id}`);

export async function createStage(
  pipeline_id: number,
  name: string,
  position: number,
  newest?: number,
): Promise<void> {
  // The whole body of the request, whereas sent below holds just the name.
  const stage = { name, position, pipeline_id };
  await createOnce<Named>({
    kind: `stage of pipeline ${pipeline_id}`,
    sent: { name },
    make: async () => recordIn((await api.post('admin/pipelines/stages', stage)).data),
    // Reads all pipelines and takes the stages of this one; if it isn't found, the list is empty.
    list: async () => (await readPipelines()).find(({ id }) => id === pipeline_id)?.stages ?? [],
    newest,
    inWords,
  });
}

/**
 * The caller gives no pipeline, so the stage is searched for by id across all of them.
 */
export const renameStage = (id: number, name: string): Promise<void> =>
  rename(path`admin/pipelines/stages/${id}`, name, (all) =>
    all.flatMap(({ stages }) => stages ?? []).find((one) => one.id === id),
  );

export const deleteStage = (id: number) => deleteRecord(path`admin/pipelines/stages/${id}`);
