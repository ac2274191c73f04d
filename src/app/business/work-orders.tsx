/*
 * Renders the shared titled screen with "Work Orders" as its title.
 */
import { TitledScreen } from '@/corvane/shell/titled-screen';

export default function WorkOrdersRoute() {
  return <TitledScreen title="Work Orders" />;
}
