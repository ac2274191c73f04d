import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

import { SavingContext } from '@/core/ui/saving-context';

import { BottomSheet } from '../bottom-sheet';
import { PrimaryButton } from './primary-button';
import { useSave, type SaveProps } from './use-save';

type Props = PropsWithChildren<
  SaveProps & { visible: boolean; title: string; onClose: () => void }
>;

/**
 * A form on a sheet. It stays open until the screen closes it, so that nothing is lost when sending
 * fails. Mount the component that holds its fields when it opens: they begin with its record then.
 */
export function FormSheet(props: Props) {
  const { visible, title, onClose, saveLabel = 'Save', disabled, children } = props;
  const { saving, save } = useSave(props);
  return (
    <BottomSheet
      visible={visible}
      title={title}
      onClose={onClose}
      footer={
        <PrimaryButton label={saveLabel} disabled={disabled} loading={saving} onPress={save} />
      }
    >
      <View>
        <SavingContext value={saving}>{children}</SavingContext>
      </View>
    </BottomSheet>
  );
}
