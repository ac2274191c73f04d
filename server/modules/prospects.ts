import type { ProspectLead } from '@/corvane/records/prospects/prospect';

import { pageOf } from '../answers';
import type { Books } from '../books';
import type { Api } from '../types';

export const seed = ({ firm }: Books): ProspectLead[] => firm.prospects;

export function paths(api: Api) {
  api.get('/admin/prospecting/leads', (c) => {
    const { data, meta } = pageOf(c, c.get('world').prospects, 50);
    return c.json({ data: { data, ...meta } });
  });
}
