import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

import { SavingContext } from '@/core/ui/saving-context';

import { BottomSheet } from '../bottom-sheet';
import { SaveButtons, type SaveProps } from './save-buttons';

type Props = PropsWithChildren<SaveProps> & {
  title: string;
  /** Closes the sheet. Null while it can't be closed. */
  onClose: (() => void) | null;
  /**
   * Adds a Cancel button beside the main button. The sheet has a close button at its top in any
   * case.
   */
  withCancel?: boolean;
  /** Whether a tap outside the sheet closes it. Only for forms that lose no input by this. */
  closesOnTapOutside?: boolean;
};

/**
 * A form on a bottom sheet. Spread `frame` of `useFormDraft` into its props. Mount the component
 * that holds both when the sheet opens, and unmount it when the sheet closes.
 */
export function FormSheet(props: Props) {
  const { title, onClose, withCancel, closesOnTapOutside, children, ...buttons } = props;
  return (
    <BottomSheet
      visible
      title={title}
      closesOnTapOutside={closesOnTapOutside}
      onClose={onClose}
      footer={<SaveButtons {...buttons} onCancel={withCancel ? onClose : undefined} />}
    >
      <View>
        <SavingContext value={buttons.saving}>{children}</SavingContext>
      </View>
    </BottomSheet>
  );
}
