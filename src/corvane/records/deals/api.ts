/*
 * Sends to the server the changes made to a deal and to its appointments, contacts, tasks and
 * notes. Creating a deal goes through `createOnce`, which is given the request together with a way
 * to list the person's deals; the other functions make one plain request each. Apart from
 * `aiWinProbability`, they resolve to nothing, so a caller that shows the deal has to update its
 * own data afterwards. No error is caught here: a failed request rejects to the caller.
 */
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { createOnce } from '@/corvane/kit/data/create-once';
import { recordIn } from '@/corvane/kit/data/created-record';
import { listOf } from '@/corvane/kit/data/list-of';

import type { Opportunity } from './deal';

/** What a new deal begins with. */
type NewOpportunity = {
  person_id: number;
  name: string;
  value: number | string;
  source: string | null;
  pipeline_id: number | null;
  pipeline_stage_id: number | null;
  company_id: number;
};

export async function createOpportunity(deal: NewOpportunity): Promise<void> {
  await createOnce<Opportunity>({
    kind: 'deal',
    sent: deal,
    make: async () => recordIn<Opportunity>((await api.post('admin/opportunities', deal)).data),
    // The list is narrowed to the deal's person, so deals of other people aren't among the
    // candidates.
    list: async () => {
      const { person_id } = deal;
      return listOf((await api.get('admin/opportunities', { params: { person_id } })).data);
    },
    // A value of 1500 is worded as "$1500", while 0 or an empty text gives null in place of an
    // amount.
    inWords: ({ name, value }) => [name, value ? `$${value}` : null],
  });
}

/** Changes the fields that are given. */
export async function patchOpportunity(id: number, fields: object): Promise<void> {
  await api.put(path`admin/opportunities/${id}`, fields);
}

/**
 * The same function under a second name, so a change to one affects the callers of both.
 */
export const updateOpportunity = patchOpportunity;

export async function deleteOpportunity(id: number): Promise<void> {
  await api.delete(path`admin/opportunities/${id}`);
}

export async function changeStage(id: number, pipeline_stage_id: number): Promise<void> {
  await api.put(path`admin/opportunities/${id}/stage`, { pipeline_stage_id });
}

/**
 * An empty reason is treated like a missing one: the body then has the status alone, without the
 * key `lost_reason`.
 */
export async function updateStatus(id: number, status: string, reason?: string): Promise<void> {
  const lost = reason ? { lost_reason: reason } : {};
  await api.put(path`admin/opportunities/${id}/status`, { status, ...lost });
}

export async function updateProjectManager(id: number, personId: number): Promise<void> {
  await api.put(path`admin/opportunities/${id}/project-manager`, {
    project_manager_person_id: personId,
  });
}

type WinEstimate = {
  /** The server is still working on it. */
  queued: boolean;
  via: unknown;
  /** In percent. */
  probability: number | null;
  rationale?: string | null;
};

/**
 * The state of the work is read from the body itself, but the estimate from its `data`, which may
 * be absent. The probability is then null, and so is one that the server sends as null, while 0
 * stays a real estimate of 0 percent. A numeric text such as "62.5" becomes the number 62.5.
 */
export async function aiWinProbability(id: number): Promise<WinEstimate> {
  const { data: body } = await api.post(path`admin/opportunities/${id}/ai-probability`);
  const { probability, rationale } = body?.data ?? {};
  return {
    queued: !!body?.queued,
    via: body?.via,
    probability: probability == null ? null : Number(probability),
    rationale,
  };
}

export async function createAppointment(
  id: number,
  appointment: { title: string; start_at: string },
): Promise<void> {
  await api.post(path`admin/opportunities/${id}/appointments`, appointment);
}

export async function deleteAppointment(id: number, appointmentId: number): Promise<void> {
  await api.delete(path`admin/opportunities/${id}/appointments/${appointmentId}`);
}

export async function addOpportunityContact(id: number, person_id: number): Promise<void> {
  await api.post(path`admin/opportunities/${id}/contacts`, { person_id });
}

/**
 * Takes the person id that `addOpportunityContact` sends, here as part of the path.
 */
export async function removeOpportunityContact(id: number, personId: number): Promise<void> {
  await api.delete(path`admin/opportunities/${id}/contacts/${personId}`);
}

export async function createTask(id: number, task: object): Promise<void> {
  await api.post(path`admin/opportunities/${id}/tasks`, task);
}

export async function deleteTask(id: number, taskId: number): Promise<void> {
  await api.delete(path`admin/opportunities/${id}/tasks/${taskId}`);
}

export async function createNote(id: number, content: string): Promise<void> {
  await api.post(path`admin/opportunities/${id}/notes`, { content });
}

export async function deleteNote(id: number, noteId: number): Promise<void> {
  await api.delete(path`admin/opportunities/${id}/notes/${noteId}`);
}
