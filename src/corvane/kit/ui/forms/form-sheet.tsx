import type { PropsWithChildren } from 'react';

import { FormFrame } from './form-frame';
import { useSave, type SaveProps } from './use-save';

type Props = PropsWithChildren<
  SaveProps & { visible: boolean; title: string; onClose: () => void }
>;

/**
 * A form on a sheet. It stays open until the screen closes it, so that nothing is lost when sending
 * fails. Mount the component that holds its fields when it opens: they begin with its record then.
 */
export function FormSheet({ saveLabel = 'Save', ...props }: Props) {
  const { saving, save } = useSave(props);
  return <FormFrame {...props} saveLabel={saveLabel} saving={saving} onSave={save} />;
}
