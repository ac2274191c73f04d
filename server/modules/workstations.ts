/*
 * Lists the firm's workstations and lets a super admin edit them. A workstation isn't stored as
 * one record: its name, type and state are in `spaces`, the rest of its profile in
 * `firmSettings.businesses` under the same id. Reading joins the two into new objects, and saving
 * splits the sent fields between them again.
 */
import { isEmail } from '@/core/format/email';
import type { WorkstationRecord } from '@/corvane/production/workstations/workstation-record';
import type { WorkstationBody } from '@/corvane/production/workstations/workstation-values';

import { checkFields, isBlank, rowById } from '../answers';
import { listAnswer, sentFields } from '../firm-records';
import { onlySuperAdmin } from '../rights';
import type { Api, World } from '../types';

/** The firm's stores and factories, with their full profiles. */
const workstationsOf = ({ spaces, firmSettings }: World): WorkstationRecord[] =>
  spaces
    .filter(({ workstation_type }) => workstation_type)
    .map(({ id, company_name, workstation_type }) => {
      // Takes `administrator` out of the profile so that it isn't part of the answers. A space
      // without a profile still gets a record.
      const { administrator: _, ...business } = firmSettings.businesses.get(id) ?? {};
      // The order matters: a stored profile can override the default status, but not the id, name
      // or type of the space.
      return { status: '1', ...business, id, company_name, workstation_type };
    });

export const factoriesOf = (world: World): WorkstationRecord[] =>
  workstationsOf(world).filter(({ workstation_type }) => workstation_type === 'factory');

export function paths(api: Api) {
  api.get('/admin/workstations', (c) => listAnswer(c, workstationsOf(c.get('world'))));
  api.get('/admin/get-workstations-factories', (c) =>
    c.json({ data: factoriesOf(c.get('world')) }),
  );

  api.get('/admin/workstation/:id', (c) =>
    c.json({ data: { workstation: rowById(c, workstationsOf(c.get('world'))) } }),
  );
  api.put('/admin/workstation/:id', (c) => {
    onlySuperAdmin(c);
    const { spaces, firmSettings } = c.get('world');
    // Looking the id up among the workstations keeps spaces without a type from being edited here.
    const { id } = rowById(c, workstationsOf(c.get('world')));
    const { company_name, ...business } = sentFields<WorkstationBody>(c);
    checkFields({
      company_name: isBlank(company_name) && 'The company name field is required.',
      company_email:
        !isEmail(business.company_email) && 'The company email must be a valid email address.',
    });
    // The row found above is a joined copy, so the change has to be made on the space itself.
    const space = spaces.find((one) => one.id === id)!;
    space.company_name = company_name;
    // A store looks for customers in the state of its own address.
    if (space.state) space.state = business.state ?? undefined;
    // Merging keeps the stored fields that weren't sent, such as an `administrator` that the
    // answers leave out.
    firmSettings.businesses.set(id, { ...firmSettings.businesses.get(id), ...business });
    return c.json({ success: true });
  });
}
