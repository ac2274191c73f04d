/*
 * Renders the shared titled screen with "Inventory" as its title.
 */
import { TitledScreen } from '@/corvane/shell/titled-screen';

export default function InventoryRoute() {
  return <TitledScreen title="Inventory" />;
}
