/*
 * Seeds the firm's spaces and answers two admin requests about them: the spaces of the signed-in
 * account, and the firm's own locations. Both handlers read `spaces` from the world and leave it
 * unchanged.
 */
import type { Workstation } from '@/core/spaces/workstation';

import type { Api } from '../types';

/** A workshop, one of the firm's locations, or the community. The API calls it a workstation. */
type Space = Workstation & {
  workstation_type?: 'store' | 'factory';
  /** The US state in which a store looks for customers. */
  state?: string;
};

export function seed(): Space[] {
  return [
    { id: 1, company_name: 'Velmora', logo_url: null },
    { id: 2, company_name: 'Tapicería Los Álamos', logo_url: 'logo-1.svg' },
    { id: 3, company_name: 'Taller de Nuria', logo_url: null },
    {
      id: 4,
      company_name: 'Corvane Chicago',
      logo_url: null,
      workstation_type: 'store',
      state: 'IL',
    },
    { id: 5, company_name: 'Corvane Factory', logo_url: 'logo-5.svg', workstation_type: 'factory' },
    { id: 6, company_name: 'Corvane Frame Works', logo_url: null, workstation_type: 'factory' },
  ];
}

export function paths(api: Api) {
  api.get('/admin/header-data', (c) => {
    const { spaces } = c.get('world');
    // Keeps the order of the account's ids. An id without a matching space drops out.
    const own = c.get('account').spaces.flatMap((id) => spaces.filter((s) => s.id === id));
    return c.json({ data: { workstations: own } });
  });
  api.get('/admin/workstations/active', (c) => {
    const { type } = c.req.query();
    const { spaces, firmSettings } = c.get('world');
    // Spaces 1 to 3 of the seed have no type and are left out. A location without an entry in
    // `businesses` stays, since undefined isn't '2'.
    const places = spaces.filter(
      ({ id, workstation_type }) =>
        workstation_type && firmSettings.businesses.get(id)?.status !== '2',
    );
    return c.json({ data: places.filter((space) => !type || space.workstation_type === type) });
  });
}
