/*
 * Frames the domain setup in a titled scroll view whose back route is the workshop's shop page.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardAwareScrollView } from '@/core/device/keyboard';
import { PantallaTaller } from '@/core/ui/titled-screen';

import DomainSetup from './domain-setup';

/** The screen for the workshop's web domain. */
export function Dominio() {
  // The inset is added to the bottom padding, so the last control can scroll clear of the system's
  // navigation area.
  const { bottom } = useSafeAreaInsets();
  return (
    <PantallaTaller titulo="Dominio web" onVolverRuta="/taller/tienda">
      <KeyboardAwareScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ padding: 16, paddingBottom: bottom + 28 }}
        bottomOffset={24}
      >
        <DomainSetup />
      </KeyboardAwareScrollView>
    </PantallaTaller>
  );
}
