import { StyleSheet } from 'react-native';

import { recordsOf } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { showAlert } from '@/core/device/dialogs';
import { SavingContext } from '@/core/ui/saving-context';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import { writeOnce } from '@/corvane/production/supplies/supplies-api';
import type { Written } from '@/corvane/production/supplies/supply';
import { WrittenList } from '@/corvane/production/supplies/written-list';

import { selectVendor, type Vendor } from './vendor';
import { VENDORS } from './vendors';

type Props = { vendorId: number; comments: Vendor['comments'] };

/**
 * The staff's comments on a vendor, below the input for a new one. The input is disabled while it
 * sends.
 */
export function VendorComments({ vendorId, comments }: Props) {
  const shown = recordsOf<Written>(comments);
  const form = useFormDraft({
    place: `comment on vendor ${vendorId}`,
    title: 'Comments',
    start: { comment: '' },
    whyNot: 'Failed to save comment',
    alertTitle: 'Error',
    forgetsOnLeave: true,
    onClose: () => {},
  });

  const save = async () => {
    if (!form.fields.comment.trim()) {
      return showAlert('Comment required', 'Please write a comment.');
    }
    await form.save(({ comment }) => addComment(vendorId, comment.trim(), shown));
  };

  return (
    <Card title="Comments">
      <SavingContext value={form.saving}>
        <TextField
          aria-label="Write a comment"
          placeholder="Write a comment"
          multiline
          {...form.text('comment')}
        />
      </SavingContext>
      <Button title="Save" compact busy={form.saving} style={styles.save} onPress={save} />
      <WrittenList texts={shown} empty="No comments yet" />
    </Card>
  );
}

const addComment = (id: number, description: string, shown: Written[]) =>
  writeOnce(
    `vendor ${id}`,
    description,
    shown,
    () =>
      api.post('admin/vendor-comment', {
        description,
        vendor_id: String(id),
        assigned_user_ids: [],
      }),
    async () => recordsOf(selectVendor((await api.get(VENDORS.recordPath(id))).data).comments),
  );

const styles = StyleSheet.create({ save: { alignSelf: 'flex-end', marginBottom: spacing.sm } });
