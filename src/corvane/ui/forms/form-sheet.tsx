import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

import { serverMessage } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { SavingContext } from '@/core/ui/saving-context';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { BottomSheet } from '../bottom-sheet';
import { PrimaryButton } from './primary-button';

type Props = PropsWithChildren<{
  visible: boolean;
  title: string;
  onClose: () => void;
  /** Sends what was written, and closes the sheet when it has arrived. */
  onSave: () => Promise<unknown>;
  saveLabel?: string;
  /** While something that can't be left out is missing. */
  disabled?: boolean;
  /** Shown when `onSave` fails. What the server says about it comes before the message. */
  failure?: { title: string; message: string };
}>;

const FAILURE = { title: 'Could not save', message: 'Your changes were not saved. Try again.' };

/** A form on a sheet. Its fields take no input while their content is being sent. */
export function FormSheet(props: Props) {
  const { visible, title, onClose, onSave, saveLabel = 'Save', disabled, children } = props;
  const { failure = FAILURE } = props;
  const { busy, run } = useOneAtATime();

  const save = () =>
    run(() =>
      onSave().catch((error) => showAlert(failure.title, serverMessage(error) ?? failure.message)),
    );

  return (
    <BottomSheet
      visible={visible}
      title={title}
      onClose={onClose}
      footer={<PrimaryButton label={saveLabel} disabled={disabled} loading={busy} onPress={save} />}
    >
      <View>
        <SavingContext value={busy}>{children}</SavingContext>
      </View>
    </BottomSheet>
  );
}
