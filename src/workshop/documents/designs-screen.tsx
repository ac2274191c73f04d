/*
 * Wraps the design form in a scroll view that keeps the focused field above the keyboard and lets
 * buttons react to the first tap while it is open.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardAwareScrollView } from '@/core/device/keyboard';
import { PantallaTaller } from '@/core/ui/titled-screen';

import { AjustesDocumentos } from './design-settings';

/** The screen for choosing the design of the quotes' PDFs. */
export function Documentos() {
  // With an inset of 34, the content ends 58 above the screen's bottom edge.
  const { bottom } = useSafeAreaInsets();
  return (
    <PantallaTaller titulo="Diseño de documentos">
      <KeyboardAwareScrollView
        bottomOffset={24}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ padding: 16, paddingBottom: bottom + 24 }}
      >
        <AjustesDocumentos />
      </KeyboardAwareScrollView>
    </PantallaTaller>
  );
}
