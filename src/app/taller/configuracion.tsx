import { PlainScreen } from '@/core/shell/plain-screen';

export default function ConfiguracionRoute() {
  return <PlainScreen title="Configuración del negocio" />;
}
