/*
 * Fills in a company's profile on request, after a pause that imitates research.
 */
import { setTimeout as pause } from 'node:timers/promises';

import { rowById } from '../answers';
import { aiProfile } from '../books/found-online';
import type { Api } from '../types';

const RESEARCH_MS = 6000;

export function paths(api: Api) {
  api.post('/admin/companies/:id/ai-profile/generate', async (c) => {
    const { companies, peopleReact } = c.get('world');
    const company = rowById(c, companies);
    // Waits only in a world where `peopleReact` is set; otherwise the answer comes without the
    // delay.
    if (peopleReact) await pause(RESEARCH_MS);
    // Generated fields replace existing ones of the same name; other details stay.
    company.prospecting_detail = { ...company.prospecting_detail, ...aiProfile(company) };
    return c.json({ success: true });
  });
}
