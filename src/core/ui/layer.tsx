import { useEffect, useState, type PropsWithChildren } from 'react';
// eslint-disable-next-line no-restricted-syntax -- the one place for it
import { Modal, View } from 'react-native';

import { restBeneath, useResting } from '@/core/device/use-settled';
import { useFocusedScreen } from '@/core/navigation/use-in-front';

import { Guarded } from './error-boundary';
import { OnCard } from './on-card';
import { ShownContext } from './use-auto-focus';

type Props = PropsWithChildren<{
  visible?: boolean;
  /** Called by the system Back action. */
  onClose: () => void;
}>;

/** Android can't open the keyboard for a view that appeared less than this long ago, in ms. */
const KEYBOARD_WAIT = 150;

/**
 * The base of everything that opens above the screens: sheets, menus, dialogs, calls. The last one
 * opened is on top. Closed layers aren't rendered, because browsers stack modals in the order in
 * which they were first rendered. A layer is hidden while another screen covers its own, such as
 * one opened by a notification.
 */
export function Layer({ visible = true, ...props }: Props) {
  const isFocused = useFocusedScreen();
  return visible && isFocused ? <OpenLayer {...props} /> : null;
}

function OpenLayer({ onClose, children }: Props) {
  const [shown, setShown] = useState(false);
  const pointerEvents = useResting() ? 'none' : 'auto';
  useEffect(() => restBeneath, []);
  return (
    <Modal
      transparent
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      onShow={() => setTimeout(() => setShown(true), KEYBOARD_WAIT)}
      onRequestClose={onClose}
    >
      <ShownContext value={shown}>
        <OnCard value={false}>
          <View style={{ flex: 1, pointerEvents }}>
            <Guarded onClose={onClose}>{children}</Guarded>
          </View>
        </OnCard>
      </ShownContext>
    </Modal>
  );
}
