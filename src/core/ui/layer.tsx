import type { PropsWithChildren } from 'react';
// eslint-disable-next-line no-restricted-syntax -- the one place for it
import { Modal } from 'react-native';

import { Guarded } from './error-boundary';
import { OnCard } from './on-card';

type Props = PropsWithChildren<{
  visible?: boolean;
  /** What the system back action does. */
  onClose: () => void;
}>;

/**
 * The ground of everything that lies over the screens: sheets, menus, dialogs, calls. What opens
 * last lies on top. A browser stacks modals as they were first drawn, so a closed one isn't drawn.
 */
export function Layer({ visible = true, onClose, children }: Props) {
  if (!visible) return null;
  return (
    <Modal
      transparent
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onClose}
    >
      <OnCard value={false}>
        <Guarded onClose={onClose}>{children}</Guarded>
      </OnCard>
    </Modal>
  );
}
