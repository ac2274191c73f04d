import { failureWords } from '@/corvane/kit/data/failure-words';
import { useJobs } from '@/corvane/kit/data/use-jobs';

import { whyFailed } from './lead-rules';
import type { ProspectLead } from './prospect';

/** How long a failed job's error shows, in ms. Later on, a colleague may have done the job. */
const SHOWS_MS = 20_000;

/**
 * Runs a server job for a lead, such as a contact search. All screens show its status. `failed` is
 * the error message if the server gives no reason.
 */
export function useLeadJob(lead: ProspectLead, name: string, failed: string) {
  const title = lead.company_name || lead.contact_name || `Lead #${lead.id}`;
  const { busy, failed: last, run } = useJobs(`${name} of lead ${lead.id}`, title, SHOWS_MS);
  return {
    busy,
    /** Why the last run failed. `whatFailed` also says what failed. */
    error: last && failureWords(last.failure, `${failed}.`),
    whatFailed: last && whyFailed(failed, last.failure),
    run: (act: () => Promise<unknown>) => void run(name, act, failed, { inline: true }),
  };
}
