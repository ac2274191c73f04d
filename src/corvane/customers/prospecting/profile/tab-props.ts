/*
 * Types the props of components that show one whole lead.
 */
import type { ProspectLead } from '@/corvane/customers/prospecting/prospect';

export type LeadTabProps = { lead: ProspectLead };
