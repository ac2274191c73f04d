/*
 * Renders the shared titled screen with "Invoices" as its title.
 */
import { TitledScreen } from '@/corvane/shell/titled-screen';

export default function InvoicesRoute() {
  return <TitledScreen title="Invoices" />;
}
