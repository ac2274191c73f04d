import { PlainScreen } from '@/core/shell/plain-screen';

export default function PerfilRoute() {
  return <PlainScreen title="Perfil del negocio" />;
}
