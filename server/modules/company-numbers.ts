import type { CompanyNumber } from '@/corvane/live/phone/company-numbers-provider';

import type { Api } from '../types';

export function seed(): CompanyNumber[] {
  return [
    { id: 1, phone_number: '+13125550140', friendly_name: 'Front desk', assigned_person_id: null },
    { id: 2, phone_number: '+13125550141', friendly_name: 'Dana', assigned_person_id: 104 },
    { id: 3, phone_number: '+17735550142', friendly_name: 'Deliveries', assigned_person_id: null },
    { id: 4, phone_number: '+13125550143', friendly_name: null, assigned_person_id: 105 },
  ];
}

export function paths(api: Api) {
  api.get('/admin/twilio/company-numbers', (c) => c.json({ data: c.get('world').companyNumbers }));
}
