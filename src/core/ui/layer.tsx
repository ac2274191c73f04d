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
  /** What the system back action does. */
  onClose: () => void;
}>;

/** How long Android keeps the keyboard from what it has just shown, in milliseconds. */
const KEYBOARD_WAIT = 150;

/**
 * The ground of everything that lies over the screens: sheets, menus, dialogs, calls. What opens
 * last lies on top. A browser stacks modals as they were first drawn, so a closed one isn't drawn. One
 * that belongs to a screen makes way for the next screen, such as one that a notification opens.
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
