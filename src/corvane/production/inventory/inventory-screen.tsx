/*
 * Sets up the shared `SuppliesScreen` for materials: their kind, the texts, the row card and the
 * form. It keeps no state; a row's id leads to the material's page, and the form gets the material
 * and the `onClose` that the shared screen supplies.
 */
import { useRouter } from '@/corvane/kit/navigation/router';
import { SuppliesScreen } from '@/corvane/production/supplies/supplies-screen';

import { MaterialForm } from './material-form';
import { MaterialRowCard } from './material-row-card';
import { MATERIALS } from './materials';

export function InventoryScreen() {
  const router = useRouter();
  return (
    <SuppliesScreen
      kind={MATERIALS}
      title="Inventory"
      searchPlaceholder="Search inventory..."
      addLabel="Add Item"
      loading="Loading inventory…"
      empty="No items found"
      emptyIcon="cube-outline"
      onOpen={(id) => router.push(`/inventory/${id}`)}
      renderRow={(material, press) => <MaterialRowCard material={material} {...press} />}
      renderForm={(material, onClose) => <MaterialForm material={material} onClose={onClose} />}
    />
  );
}
