/*
 * Serves sample job openings and the applications for them, in pages. The two are stored apart and
 * linked by id: an opening names its space in `place`, and an application names its opening. The
 * routes resolve these links for each request, so the answers follow the current state of the
 * world.
 */
import type { JobApplication, JobOpening } from '@/corvane/people/careers/api';

import { pageOf } from '../answers';
import { DAY, serverTime } from '../clock';
import type { Api } from '../types';

/**
 * Stores only the id of the space. The omitted fields are worked out when the list is requested.
 */
type Opening = Omit<JobOpening, 'workstation' | 'pending_count'> & { place: number };

const OPENINGS: Opening[] = [
  { id: 1, title: 'Upholsterer', employment_type: 'full_time', place: 5, is_active: true },
  {
    id: 2,
    title: 'Sewing machine operator',
    employment_type: 'full_time',
    place: 5,
    is_active: true,
  },
  { id: 3, title: 'Installer', employment_type: 'part_time', place: 4, is_active: true },
  {
    id: 4,
    title: 'Project manager for restaurants and hotels',
    employment_type: 'full_time',
    place: 4,
    is_active: true,
  },
  { id: 5, title: 'CNC operator', employment_type: 'contract', place: 5, is_active: false },
];

/** The sample job applications, newest first. */
const APPLICATIONS: [first: string, last: string, opening: number | null, status: string][] = [
  ['Noemi', 'Vargas', 1, 'pending'],
  ['Terrence', 'Boyd', 1, 'pending'],
  ['Ilse', 'Hartmann', 4, 'pending'],
  ['Kwame', 'Asante', 2, 'interview'],
  ['Rosalind', 'Achterberg', null, 'reviewed'],
  ['Diego', 'Fuentes', 3, 'hired'],
  ['Maureen', 'Daly', 5, 'rejected'],
];

/**
 * Ids count down from 40 while the time offset grows by four days per row, so the first
 * application has id 40 and one day, the second 39 and five days. This keeps the highest id on the
 * newest application.
 */
export const seed = () => ({
  openings: OPENINGS,
  applications: APPLICATIONS.map(([first_name, last_name, opening, status], i) => ({
    id: 40 - i,
    first_name,
    last_name,
    email: `${first_name}.${last_name}@example.com`.toLowerCase(),
    opening,
    status,
    created_at: serverTime((i * 4 + 1) * DAY),
  })),
});

export function paths(api: Api) {
  api.get('/admin/careers/jobs', (c) => {
    const { careers, spaces } = c.get('world');
    // Swaps `place` for the space it refers to, and counts only applications that are still
    // pending. The first opening starts with two.
    const jobs = careers.openings.map(({ place, ...opening }): JobOpening => ({
      ...opening,
      workstation: spaces.find(({ id }) => id === place),
      pending_count: careers.applications.filter(
        (one) => one.opening === opening.id && one.status === 'pending',
      ).length,
    }));
    return c.json({ data: { jobs: pageOf(c, jobs) } });
  });
  api.get('/admin/careers/applications', (c) => {
    const { careers } = c.get('world');
    // An application without an opening matches no id, so `job_opening` is undefined and missing
    // from the JSON.
    const applications = careers.applications.map(({ opening, ...one }): JobApplication => ({
      ...one,
      job_opening: careers.openings.find(({ id }) => id === opening),
    }));
    return c.json({ data: { applications: pageOf(c, applications) } });
  });
}
