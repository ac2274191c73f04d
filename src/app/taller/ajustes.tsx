/*
 * Renders the shared plain screen with "Configuración del negocio" as its title.
 */
import { PlainScreen } from '@/core/shell/plain-screen';

export default function AjustesRoute() {
  return <PlainScreen title="Configuración del negocio" />;
}
