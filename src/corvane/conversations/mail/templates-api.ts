import { api } from '@/core/api/client';
import { path } from '@/core/api/path';

import type { EmailTemplate } from './email-template';

type Id = EmailTemplate['id'];

export const saveTemplate = (id: Id | undefined, fields: Omit<EmailTemplate, 'id'>) =>
  id === undefined
    ? api.post('admin/email-templates', fields)
    : api.put(path`admin/email-templates/${id}`, fields);

export const deleteTemplate = (id: Id) => api.delete(path`admin/email-templates/${id}`);

/** The server fills in the places of the template as it is stored. */
export const sendSample = (id: Id, to: string) =>
  api.post(path`admin/email-templates/${id}/test`, { to });
