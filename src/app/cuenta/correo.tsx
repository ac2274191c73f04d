/*
 * Renders the shared plain screen with "Correo" as its title.
 */
import { PlainScreen } from '@/core/shell/plain-screen';

export default function CorreoRoute() {
  return <PlainScreen title="Correo" />;
}
