/*
 * Gives fixed response bodies to the settings and careers fetchers and checks what they make of
 * them, including bodies with missing or unexpected parts.
 */
import { answerWith } from '@/core/api/testing';
import { fetchCareersJobs } from '@/corvane/people/careers/api';

import { fetchBusinessProfile, fetchIntegrations, fetchNotificationPreferences } from './api';

const profile = { company_name: 'Corvane Chicago' };

// A null `data` lets the reader find the profile at the top level, but an empty object already
// counts as the wrapper, so the profile beside it is ignored. A list in an unexpected form becomes
// an empty list instead of an error: careers jobs are read from a nested `data`, not from a bare
// array.
test.each([
  [fetchBusinessProfile, { data: { business_profile: profile } }, profile],
  [fetchBusinessProfile, { data: null, business_profile: profile }, profile],
  [fetchBusinessProfile, { data: {}, business_profile: profile }, null],
  [fetchNotificationPreferences, { data: { modules: { module: 'orders' } } }, []],
  [fetchCareersJobs, { data: { jobs: { data: [{ id: 1 }] } } }, [{ id: 1 }]],
  [fetchCareersJobs, { data: { jobs: [{ id: 1 }] } }, []],
  [
    fetchIntegrations,
    { data: { integrations: { twilio: null, gmail: { status: 1, message: 'Hi' } } } },
    [
      { key: 'twilio', status: 'unknown', message: null },
      { key: 'gmail', status: '1', message: 'Hi' },
    ],
  ],
])('%p reads %j as %j', async (read, body, result) => {
  answerWith(() => body);
  expect(await read()).toEqual(result);
});
