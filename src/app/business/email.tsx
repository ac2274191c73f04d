/*
 * Renders the shared titled screen with "Email" as its title.
 */
import { TitledScreen } from '@/corvane/shell/titled-screen';

export default function EmailRoute() {
  return <TitledScreen title="Email" />;
}
