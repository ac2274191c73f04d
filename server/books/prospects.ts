import type { Company } from '@/corvane/records/companies/company';
import type { Opportunity } from '@/corvane/records/deals/deal';
import type { ProspectLead } from '@/corvane/records/prospects/prospect';

import { luckOf } from '../luck';

/** Companies that nobody has sold anything to yet. A prospect keeps the id of its company. */
export function makeProspects(companies: Company[], deals: Opportunity[]): ProspectLead[] {
  const luck = luckOf('prospects');
  const known = new Set(deals.map(({ company_id }) => company_id));
  return companies
    .filter(({ id }) => !known.has(id))
    .map(({ id, name, phone, locations = [] }, i): ProspectLead => {
      const [place] = locations;
      const status = i % 5 === 4 ? 'contacted' : 'new';
      return {
        id,
        business: name,
        company_name: name,
        address: place?.street,
        city: place?.city,
        state: place?.state,
        zip: place?.zipcode,
        phone,
        rating: luck.whole(34, 49) / 10,
        reviews_count: luck.whole(12, 900),
        score: luck.happens(0.6) ? luck.whole(15, 95) : null,
        corvane_status: status,
        status,
      };
    });
}
