import type { Hono } from 'hono';

import type { Env } from '../stand-in';

export type CompanyNumber = {
  id: number;
  phone_number: string;
  friendly_name: string | null;
  assigned_person_id: number | null;
};

export function seed() {
  const companyNumbers: CompanyNumber[] = [
    { id: 1, phone_number: '+13125550140', friendly_name: 'Front desk', assigned_person_id: null },
    { id: 2, phone_number: '+13125550141', friendly_name: 'Dana', assigned_person_id: 104 },
    { id: 3, phone_number: '+17735550142', friendly_name: 'Deliveries', assigned_person_id: null },
    { id: 4, phone_number: '+13125550143', friendly_name: null, assigned_person_id: 105 },
  ];
  return { companyNumbers };
}

export function paths(api: Hono<Env>) {
  api.get('/admin/twilio/company-numbers', (c) => c.json({ data: c.get('world').companyNumbers }));
}
