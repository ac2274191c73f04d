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
  const save = () =>
    form.save(async (fields) => {
      const [title, body, source] = [fields.title.trim(), fields.body.trim(), fields.source.trim()];
      if (!title || !body) throw new Error('Title and body are required.');
      await prospectingApi.addNews(leadId, { title, body, source_url: source || null });
    });
  return (
    <FormSheet {...form.frame} withCancel saveLabel="Save article" onSave={save}>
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
