/*
 * Renders the shared titled screen with "Files" as its title.
 */
import { TitledScreen } from '@/corvane/shell/titled-screen';

export default function FilesRoute() {
  return <TitledScreen title="Files" />;
}
