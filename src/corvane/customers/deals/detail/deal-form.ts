import type { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import type { Opportunity } from '@/corvane/records/deals/deal';

/** What is being changed of a deal. */
export type DealForm = ReturnType<typeof useFormDraft<Opportunity>>;
