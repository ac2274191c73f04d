import type { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import type { Opportunity } from '@/corvane/records/opportunities/opportunity';

/** What is being changed of an opportunity. */
export type OpportunityForm = ReturnType<typeof useFormDraft<Opportunity>>;
