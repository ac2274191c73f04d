/*
 * Renders the shared titled screen with "Companies" as its title.
 */
import { TitledScreen } from '@/corvane/shell/titled-screen';

export default function CompaniesRoute() {
  return <TitledScreen title="Companies" />;
}
