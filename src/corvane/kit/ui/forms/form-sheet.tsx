import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

import { SavingContext } from '@/core/ui/saving-context';

import { BottomSheet } from '../bottom-sheet';
import { SaveButtons, type SaveProps } from './save-buttons';

type Props = PropsWithChildren<SaveProps> & {
  title: string;
  /** Null while the sheet can't be closed. */
  onClose: (() => void) | null;
  /** Whether a "Cancel" stands beside the main button. The sheet can be closed at its top anyway. */
  withCancel?: boolean;
  /** Only for forms in which an accidental tap loses no input. */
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
