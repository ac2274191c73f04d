import { Decided } from '@/core/api/make-once';
import { askToConfirm } from '@/core/device/dialogs';

/**
 * Goes on only when the person says so. It belongs into what is set going, and not before it: two taps of
 * one moment then ask once.
 */
export async function confirmed(question: Parameters<typeof askToConfirm>[0]): Promise<void> {
  if (!(await askToConfirm(question))) throw new Decided(false);
}
