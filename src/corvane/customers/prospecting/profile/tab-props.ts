import type { ProspectLead } from '@/corvane/customers/prospecting/prospect';

/** What a tab of a lead's profile is given. */
export type LeadTabProps = { lead: ProspectLead };
