/*
 * Puts the store's content in a titled screen with a header button for the orders, which are
 * pushed as a new route so that the store stays beneath them.
 */
import { useRouter } from 'expo-router';

import { Button } from '@/core/ui/button';
import { PantallaTaller } from '@/core/ui/titled-screen';

import { Materials } from './materials';

/** The materials store. */
export function Tienda() {
  const router = useRouter();
  return (
    <PantallaTaller
      titulo="Tienda en Línea"
      accionCabecera={
        <Button
          kind="quiet"
          icon="receipt-outline"
          title="Pedidos"
          label="Mis pedidos"
          onPress={() => router.push('/taller/pedidos')}
        />
      }
    >
      <Materials />
    </PantallaTaller>
  );
}
