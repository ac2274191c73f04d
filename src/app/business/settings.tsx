/*
 * Renders the shared titled screen with "Settings" as its title.
 */
import { TitledScreen } from '@/corvane/shell/titled-screen';

export default function SettingsRoute() {
  return <TitledScreen title="Settings" />;
}
