/*
 * Takes a review with an optional author and rating and saves it to a lead. `complaintAbout`
 * judges the fields on each render, and `save` goes on to the API only if it finds nothing to
 * object to.
 */
import { useState } from 'react';

import { readNumber } from '@/core/format/read-number';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';

import { prospectingApi } from '../prospecting-api';

type Props = { leadId: number; onClose: () => void };

/** The form to add a review of a restaurant by hand. */
export function ReviewForm({ leadId, onClose }: Props) {
  const form = useFormDraft({
    place: `review of lead ${leadId}`,
    title: 'Add review',
    start: { author: '', rating: '', text: '' },
    whyNot: 'Failed to save.',
    onClose,
  });
  const [checked, setChecked] = useState(false);
  const complaint = complaintAbout(form.fields);
  const save = async () => {
    // Marks the first attempt to save, after which complaints are shown and follow the typing.
    setChecked(true);
    if (complaint) return;
    // Blank optional fields are sent as undefined. For example, a rating of "4" goes out as the
    // number 4 and an empty one as undefined.
    await form.save(({ author, rating, text }) =>
      prospectingApi.addReview(leadId, {
        author_name: author.trim() || undefined,
        rating: readNumber(rating) ?? undefined,
        text: text.trim(),
      }),
    );
  };
  // A complaint takes the place of an error from saving. Before the first attempt, or with valid
  // fields, the expression falls through to the error of the frame.
  return (
    <FormSheet
      {...form.frame}
      error={(checked && complaint) || form.frame.error}
      withCancel
      saveLabel="Save review"
      onSave={save}
    >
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

/**
 * Returns one complaint at a time, and a missing text comes before a bad rating. A blank rating
 * passes because it is optional, so `readNumber` is consulted only if something was typed.
 */
function complaintAbout({ rating, text }: { rating: string; text: string }): string | null {
  if (!text.trim()) return 'Review text is required.';
  return rating.trim() && readNumber(rating) === null ? 'The rating is not a number.' : null;
}
