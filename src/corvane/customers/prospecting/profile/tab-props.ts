import type { ProspectLead } from '@/corvane/customers/prospecting/prospect';

type News = Partial<ProspectLead>;

/** What a tab of a lead's profile is given. What it changes belongs to the lead that all tabs show. */
export type LeadTabProps = {
  lead: ProspectLead;
  /** Takes a function for what depends on the lead as it is by then. */
  onChanged: (news: News | ((now: ProspectLead) => News)) => void;
};
