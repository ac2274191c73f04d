import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { PantallaTaller } from '@/core/ui/titled-screen';

import { AjustesDocumentos } from './design-settings';

/** Where the owner chooses how quotes look on paper. */
export function Documentos() {
  const { bottom } = useSafeAreaInsets();
  return (
    <PantallaTaller titulo="Diseño de documentos">
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ padding: 16, paddingBottom: bottom + 24 }}
      >
        <AjustesDocumentos />
      </ScrollView>
    </PantallaTaller>
  );
}
