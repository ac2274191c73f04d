/*
 * Collects a headline, a body and an optional source for an article and saves them to a lead. The
 * draft from `useFormDraft` holds the fields and the frame of the sheet, while this component adds
 * the check for required fields.
 */
import { useState } from 'react';

import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';

import { prospectingApi } from '../prospecting-api';

type Props = { leadId: number; onClose: () => void };

export function NewsForm({ leadId, onClose }: Props) {
  const form = useFormDraft({
    place: `article of lead ${leadId}`,
    title: 'Add article',
    start: { title: '', body: '', source: '' },
    whyNot: 'Failed to save.',
    onClose,
  });
  const [checked, setChecked] = useState(false);
  // Trimmed on each render, so a field with only spaces counts as missing, and the trimmed texts
  // are what gets saved.
  const [title, body] = [form.fields.title.trim(), form.fields.body.trim()];
  const isMissing = !title || !body;
  const save = async () => {
    // Set before the check, so the complaint appears from the first attempt to save and not while
    // the form is still untouched.
    setChecked(true);
    if (isMissing) return;
    await form.save(({ source }) =>
      prospectingApi.addNews(leadId, { title, body, source_url: source.trim() || null }),
    );
  };
  // `error` comes after the spread to override the one in the frame. The complaint goes away as
  // soon as both fields are filled, and a failed save can then show.
  return (
    <FormSheet
      {...form.frame}
      error={checked && isMissing ? 'Title and body are required.' : form.frame.error}
      withCancel
      saveLabel="Save article"
      onSave={save}
    >
      <TextField label="Headline" required {...form.text('title')} />
      <TextField
        label="Article"
        required
        placeholder="Article body…"
        multiline
        {...form.text('body')}
      />
      <TextField label="Source URL (optional)" kind="link" {...form.text('source')} />
    </FormSheet>
  );
}
