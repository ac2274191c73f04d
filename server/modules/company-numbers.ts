/*
 * Keeps the firm's phone numbers and who holds each of them. Assigning changes the number in the
 * world's list, which the two listing requests read, and keeps to one holder per number and one
 * number per person.
 */
import type { CompanyNumber } from '@/corvane/live/phone/api';

import { refuse, rowById } from '../answers';
import { onlySuperAdmin } from '../rights';
import type { Api } from '../types';

type OwnedNumber = CompanyNumber & { assigned_person_id: number | null };

export function seed(): OwnedNumber[] {
  return [
    { id: 1, phone_number: '+13125550140', friendly_name: 'Front desk', assigned_person_id: null },
    { id: 2, phone_number: '+13125550141', friendly_name: 'Dana', assigned_person_id: 104 },
    { id: 3, phone_number: '+17735550142', friendly_name: 'Deliveries', assigned_person_id: null },
    { id: 4, phone_number: '+13125550143', friendly_name: null, assigned_person_id: 105 },
  ];
}

export function paths(api: Api) {
  api.get('/admin/twilio/company-numbers', (c) => c.json({ data: c.get('world').companyNumbers }));

  /** The firm's phone numbers that can be assigned to a person: free ones and the person's own. */
  api.get('/admin/twilio/company-numbers/assignable-for-user', (c) => {
    // Without `person_id` this is NaN, which equals no holder, so just the free numbers are
    // listed.
    const person = Number(c.req.query('person_id'));
    const numbers = c.get('world').companyNumbers;
    return c.json({
      data: numbers.filter(({ assigned_person_id }) => [null, person].includes(assigned_person_id)),
    });
  });
  api.put('/admin/twilio/company-numbers/:id/assign-user', (c) => {
    onlySuperAdmin(c);
    const numbers = c.get('world').companyNumbers;
    const number = rowById(c, numbers);
    // A null or missing `person_id` releases the number and skips both checks below.
    const { person_id = null } = c.get('body');
    // A held number must be released before it is assigned again. Giving number 2 to person 105
    // fails here because 104 holds it; once it is free, the next check still refuses, as 105 has
    // number 4.
    if (person_id !== null && number.assigned_person_id !== null) {
      refuse(422, 'This number is already assigned.');
    }
    if (person_id !== null && numbers.some((one) => one.assigned_person_id === person_id)) {
      refuse(422, 'This user already has a company number.');
    }
    number.assigned_person_id = person_id;
    return c.json({ data: number });
  });
}
