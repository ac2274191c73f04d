import { recordIn } from '@/core/api/answers';
import { deleteRecord } from '@/core/api/carry-out';
import type { Stored } from '@/core/api/change-record';
import { api, CHANGES_NOTHING } from '@/core/api/client';
import { path } from '@/core/api/path';
import { createOnce } from '@/corvane/kit/data/create-once';

import { selectTemplates, type EmailTemplate } from './email-template';

type Id = EmailTemplate['id'];
export type TemplateFields = Omit<EmailTemplate, 'id'>;

const TEMPLATES = 'admin/email-templates';
const templatePath = (id: Id) => path`admin/email-templates/${id}`;

const readTemplates = async () => selectTemplates((await api.get(TEMPLATES)).data);

/** A template's full request body: the server replaces every field, including the workstation. */
const templateBody = (fields: TemplateFields, workstation_id: number | null) => ({
  name: fields.name.trim(),
  subject: fields.subject?.trim(),
  body: fields.body ?? '',
  description: fields.description?.trim() || null,
  workstation_id,
});

export const templateRecord = (id: Id, workstation: number | null): Stored<TemplateFields> => ({
  name: templatePath(id),
  // Find the template in the list of all: there is no endpoint for a single one.
  read: async () => (await readTemplates()).find((one) => String(one.id) === String(id)),
  write: (fields) => api.put(templatePath(id), templateBody(fields, workstation)),
});

export function createTemplate(fields: TemplateFields, workstation: number | null) {
  const sent = templateBody(fields, workstation);
  return createOnce<EmailTemplate>({
    kind: 'email template',
    sent,
    make: async () => recordIn((await api.post(TEMPLATES, sent)).data),
    list: readTemplates,
    inWords: ({ name, subject }) => [name, subject],
  });
}

export const deleteTemplate = (id: Id) => deleteRecord(templatePath(id));

/** Sends a test mail. The server uses the stored template and fills in its placeholders. */
export const sendSample = (id: Id, to: string) =>
  api.post(path`admin/email-templates/${id}/test`, { to }, CHANGES_NOTHING);
