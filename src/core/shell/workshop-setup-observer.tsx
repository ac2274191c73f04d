import { usePathname, useRouter } from 'expo-router';
import { useEffect, useRef } from 'react';

import { useAuth } from '@/core/session/auth-provider';
import { useTallerPropio } from '@/core/spaces/own-workshop';

const WELCOME = '/taller/bienvenida';
/** Routes from which the user isn't redirected. On "/publicar" it would discard a new post. */
const UNDISTURBED = ['/login', '/publicar'];

/**
 * Redirects an owner to the setup of their workshop if it isn't finished, once per sign-in. Renders
 * nothing.
 */
export function ConfigurarNegocioObserver() {
  const { user, token, isLoading } = useAuth();
  const { data: taller } = useTallerPropio({ enabled: !isLoading, refetchInterval: 30_000 });
  const route = usePathname();
  const router = useRouter();
  /** The user and workshop for which the redirect has happened since the last sign-out. */
  const attended = useRef<string | null>(null);

  const id = taller?.workstation_id;
  const missing = !!taller?.requiere_configuracion && !!id;

  useEffect(() => {
    if (!token) {
      attended.current = null;
      return;
    }
    const current = `${user?.id} ${id}`;
    if (route === WELCOME || route.startsWith('/negocio/')) {
      attended.current = current;
    } else if (
      missing &&
      !isLoading &&
      !UNDISTURBED.includes(route) &&
      attended.current !== current
    ) {
      attended.current = current;
      router.replace(WELCOME);
    }
  }, [token, user?.id, isLoading, missing, id, route, router]);

  return null;
}
