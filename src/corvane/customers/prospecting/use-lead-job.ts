import { failureWords } from '@/corvane/kit/data/failure-words';
import { useJobs } from '@/corvane/kit/data/use-jobs';

import { whyFailed } from './lead-rules';
import type { ProspectLead } from './prospect';

/** Long enough to be read. A colleague may have done it by then. */
const SHOWS_MS = 20_000;

/**
 * Something that the server is asked to do about a lead, whichever screen it was started on. `failed` is
 * said where nobody says why.
 */
export function useLeadJob(lead: ProspectLead, name: string, failed: string) {
  const title = lead.company_name || lead.contact_name || `Lead #${lead.id}`;
  const { busy, failed: last, run } = useJobs(`${name} of lead ${lead.id}`, title, SHOWS_MS);
  return {
    busy,
    /** Why it failed, alone and with what that was. */
    error: last && failureWords(last.failure, `${failed}.`),
    whatFailed: last && whyFailed(failed, last.failure),
    run: (act: () => Promise<unknown>) => void run(name, act, failed, { inline: true }),
  };
}
