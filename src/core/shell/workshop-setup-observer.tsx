import { usePathname, useRouter } from 'expo-router';
import { useEffect, useRef } from 'react';

import { useAuth } from '@/core/session/auth-provider';
import { useTallerPropio } from '@/core/spaces/own-workshop';

const BIENVENIDA = '/taller/bienvenida';

/** Takes an owner whose workshop still needs its first setup there, once. Draws nothing. */
export function ConfigurarNegocioObserver() {
  const { user, token, isLoading } = useAuth();
  const { data: taller } = useTallerPropio({ enabled: !isLoading, refetchInterval: 30_000 });
  const ruta = usePathname();
  const router = useRouter();
  /** The person and the workshop that have been there already, since the last sign-out. */
  const atendido = useRef<string | null>(null);

  const id = taller?.workstation_id;
  const falta = !!taller?.requiere_configuracion && !!id;

  useEffect(() => {
    if (!token) {
      atendido.current = null;
      return;
    }
    const actual = `${user?.id} ${id}`;
    if (ruta === BIENVENIDA || ruta.startsWith('/negocio/')) {
      atendido.current = actual;
    } else if (falta && !isLoading && ruta !== '/login' && atendido.current !== actual) {
      atendido.current = actual;
      router.replace(BIENVENIDA);
    }
  }, [token, user?.id, isLoading, falta, id, ruta, router]);

  return null;
}
