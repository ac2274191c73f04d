import { readNumber } from '@/core/format/read-number';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';

import { prospectingApi } from '../prospecting-api';

type Props = { leadId: number; onClose: () => void };

/** A review that somebody heard, or read where no scan looks. */
export function ReviewForm({ leadId, onClose }: Props) {
  const form = useFormDraft({
    place: `review of lead ${leadId}`,
    title: 'Add review',
    start: { author: '', rating: '', text: '' },
    whyNot: 'Failed to save.',
    onClose,
  });
  const save = () =>
    form.save(async ({ author, rating, text }) => {
      if (!text.trim()) throw new Error('Review text is required.');
      const stars = readNumber(rating);
      if (rating.trim() && stars === null) throw new Error('The rating is not a number.');
      const review = { rating: stars ?? undefined, text: text.trim() };
      const author_name = author.trim() || undefined;
      await prospectingApi.addReview(leadId, { author_name, ...review });
    });
  return (
    <FormSheet {...form.frame} withCancel saveLabel="Save review" onSave={save}>
      <TextField label="Author (optional)" {...form.text('author')} />
      <TextField label="Rating 1-5 (optional)" keyboardType="number-pad" {...form.text('rating')} />
      <TextField
        label="Review"
        required
        placeholder="Review text…"
        multiline
        {...form.text('text')}
      />
    </FormSheet>
  );
}
