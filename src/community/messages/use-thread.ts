import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { useAuth } from '@/core/session/auth-provider';

import { mensajes, type HiloMensajes } from './api';
import { conPaginaAnterior, conPaginaNueva, HILO_VACIO } from './thread';

export const claveHilo = (usuario: number | undefined, otro: number) => ['mensajes', usuario, otro];

/** A conversation: its newest page, read every three seconds, and the older ones one asked for. */
export function useHilo(otro: number, activo: boolean) {
  const { user } = useAuth();
  const [hilo, setHilo] = useState(HILO_VACIO);
  const [incluida, setIncluida] = useState<HiloMensajes>();
  const [anteriores, setAnteriores] = useState<'quietas' | 'cargando' | 'fallo'>('quietas');

  // Only what is read here draws the screen again, so a poll without news draws nothing.
  const { data, isSuccess, errorUpdateCount, refetch } = useQuery({
    queryKey: claveHilo(user?.id, otro),
    queryFn: () => mensajes.leer(otro),
    enabled: activo && Number.isInteger(otro) && otro > 0,
    refetchInterval: 3000,
    // A message just announced must not wait for the first round.
    staleTime: 0,
  });
  if (data && data !== incluida) {
    setIncluida(data);
    setHilo(conPaginaNueva(hilo, data));
  }

  const cargarAnteriores = async () => {
    const cursor = hilo.anterior;
    if (!cursor || anteriores === 'cargando') return;
    setAnteriores('cargando');
    try {
      const pagina = await mensajes.leer(otro, cursor);
      setHilo((actual) => conPaginaAnterior(actual, pagina, cursor));
      setAnteriores('quietas');
    } catch {
      setAnteriores('fallo');
    }
  };

  return {
    mensajes: data && hilo.mensajes,
    participantes: data?.participants,
    /** Whether the server answered the last time it was asked. */
    responde: isSuccess,
    /** Nothing could be read yet. The polls go on, and would make this flicker as an error flag. */
    fallo: !data && errorUpdateCount > 0,
    reintentar: refetch,
    hayAnteriores: hilo.anterior !== null,
    anteriores,
    cargarAnteriores,
  };
}
