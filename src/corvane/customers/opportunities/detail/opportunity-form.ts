import type { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import type { Opportunity } from '@/corvane/records/opportunities/opportunity';

/** The draft of an opportunity's edit form. */
export type OpportunityForm = ReturnType<typeof useFormDraft<Opportunity>>;
