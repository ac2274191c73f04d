/*
 * Stores the firm's email templates and lets users list, add, change, delete and test them. Adding
 * and changing share fieldsOf, which checks the body and picks the fields that may be set; the
 * routes with an id share asked. Placeholders in double braces are stored and returned as they
 * are, since nothing here fills them in.
 */
import { isEmail } from '@/core/format/email';
import type { EmailTemplate } from '@/corvane/conversations/mail/email-template';

import { checkFields, isBlank, nextId, remove, rowById } from '../answers';
import { serverTime } from '../clock';
import type { Api, Ctx } from '../types';

type Template = EmailTemplate & { id: number };

/**
 * Ids follow from the position, starting at 1, and the templates all belong to workstation 4.
 */
export const seed = (): Template[] =>
  [
    {
      name: 'Thank you for your visit',
      subject: 'It was nice to meet you',
      description: 'After the first visit in the showroom',
      body: '<p>Hello {{client_name}},</p><p>thank you for visiting us today. Your samples are on their way.</p><p>{{company_name}}, {{company_phone}}</p>',
    },
    {
      name: 'Estimate, second try',
      subject: 'Your estimate {{order_number}}',
      description: null,
      body: 'Hello {{client_name}},\n\ndid you have a chance to look at our estimate? The total is {{order_total}}.',
    },
    {
      name: 'Care instructions',
      subject: 'How to keep your booths new',
      description: 'Goes out a week after the delivery',
      body: '<h2>Vinyl</h2><ul><li>Warm water, a drop of soap.</li><li>No bleach.</li></ul>',
    },
  ].map((template, i) => ({ ...template, id: i + 1, workstation_id: 4 }));

const asked = (c: Ctx) => rowById(c, c.get('world').emailTemplates);

/**
 * Picks fields by name, so an id or creation time in the body is ignored. Name and subject are
 * required; the text itself may be blank.
 */
function fieldsOf(c: Ctx) {
  const { name, subject, body, description, workstation_id } = c.get('body');
  checkFields({
    name: isBlank(name) && 'The name field is required.',
    subject: isBlank(subject) && 'The subject field is required.',
  });
  return { name, subject, body, description, workstation_id };
}

export function paths(api: Api) {
  api.get('/admin/email-templates', (c) => c.json({ data: c.get('world').emailTemplates }));

  api.post('/admin/email-templates', (c) => {
    const { emailTemplates } = c.get('world');
    // nextId is taken from the list before the push, and a refusal in fieldsOf leaves the list
    // untouched.
    const template = { ...fieldsOf(c), id: nextId(emailTemplates), created_at: serverTime() };
    emailTemplates.push(template);
    return c.json({ data: template });
  });

  // Arguments are evaluated in order: the template is looked up, then the fields are checked, and
  // only then is anything assigned. All five fields are overwritten, so a description left out of
  // the request is cleared.
  api.put('/admin/email-templates/:id', (c) =>
    c.json({ data: Object.assign(asked(c), fieldsOf(c)) }),
  );

  api.delete('/admin/email-templates/:id', (c) => {
    remove(c.get('world').emailTemplates, asked(c));
    return c.json({ success: true });
  });

  api.post('/admin/email-templates/:id/test', (c) => {
    // Called only so that an unknown template is refused; its result isn't needed.
    asked(c);
    // The address is all that is checked. The handler then reports success without sending a mail.
    checkFields({ to: !isEmail(c.get('body').to) && 'This is not an address.' });
    return c.json({ success: true });
  });
}
