/*
 * Renders the shared titled screen with "Vendors" as its title.
 */
import { TitledScreen } from '@/corvane/shell/titled-screen';

export default function VendorsRoute() {
  return <TitledScreen title="Vendors" />;
}
