import { deleteRecord } from '@/core/api/carry-out';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { createOnce } from '@/corvane/kit/data/create-once';
import { recordIn } from '@/corvane/kit/data/created-record';

import { selectTemplates, type EmailTemplate } from './email-template';

type Id = EmailTemplate['id'];

export const saveTemplate = (id: Id | undefined, fields: Omit<EmailTemplate, 'id'>) =>
  id === undefined
    ? createOnce<EmailTemplate>({
        kind: 'email template',
        sent: fields,
        make: async () => recordIn((await api.post('admin/email-templates', fields)).data),
        list: async () => selectTemplates((await api.get('admin/email-templates')).data),
        inWords: ({ name, subject }) => [name, subject],
      })
    : api.put(path`admin/email-templates/${id}`, fields);

export const deleteTemplate = (id: Id) => deleteRecord(path`admin/email-templates/${id}`);

/** The server fills in the places of the template as it is stored. */
export const sendSample = (id: Id, to: string) =>
  api.post(path`admin/email-templates/${id}/test`, { to });
