import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

import { SavingContext } from '@/core/ui/saving-context';

import { BottomSheet } from '../bottom-sheet';
import { SaveButtons, type SaveProps } from './save-buttons';

type Props = PropsWithChildren<SaveProps> & {
  title: string;
  /** Null while it can't be closed. */
  onClose: (() => void) | null;
  /** Whether a "Cancel" stands beside the main button. The sheet can be closed at its top anyway. */
  withCancel?: boolean;
  /** For the few forms in which nothing is lost by it. */
  closesOnTapOutside?: boolean;
};

/**
 * A form on a sheet; `useFormDraft` gives most of what it takes. Mount the component that holds both
 * when it opens, and drop it when it closes.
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
