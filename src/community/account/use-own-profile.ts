import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { whereAmI } from '@/core/device/location';
import { perfil } from '@/core/profile/own-profile';
import { subirImagen } from '@/core/profile/upload-image';
import { useAuth } from '@/core/session/auth-provider';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

type Textos = { city: string; country: string; specialty: string };

type Foto = 'photo' | 'cover';
const PROPORCIONES: Record<Foto, [ancho: number, alto: number]> = { photo: [1, 1], cover: [3, 1] };

/**
 * The member's own profile with the changes that are still on the phone. What was typed or located
 * stays until it is saved, also while the editor is closed or newer data comes in.
 */
export function usePerfilPropio() {
  const cache = useQueryClient();
  const { user } = useAuth();
  const key = ['cuenta', 'perfil', user?.id];
  const consulta = useQuery({ queryKey: key, queryFn: perfil.ver, enabled: !!user });
  const { busy: ocupado, run } = useOneAtATime();
  const [guardando, setGuardando] = useState(false);
  const [escrito, setEscrito] = useState<Textos | null>(null);
  const [ubicacion, setUbicacion] = useState<{ lat: number; lng: number } | null>(null);

  const { city, country, specialty } = consulta.data ?? {};
  const textos = escrito ?? {
    city: city ?? '',
    country: country ?? '',
    specialty: specialty ?? '',
  };

  /** Brings the new picture, trade or place to wherever the member is shown. */
  const actualizar = () =>
    Promise.all(
      [key, ['directorio'], ['tapicero'], ['feed'], ['ranking'], ['mensajes']].map((queryKey) =>
        cache.invalidateQueries({ queryKey }),
      ),
    );

  const subirFoto = (cual: Foto) =>
    run(async () => {
      try {
        const subida = await subirImagen(`/directory/me/${cual}`, PROPORCIONES[cual]);
        if (subida) await actualizar();
      } catch {
        showAlert('No se pudo subir la foto', 'Prueba con una imagen JPG o PNG de menos de 10 MB.');
      }
    });

  const ubicar = async () => {
    const seguro = await askToConfirm({
      title: 'Ubicación del directorio',
      message:
        'Tu ubicación actual será visible para otros miembros. Úsala cuando estés en el lugar que quieras mostrar.',
      action: 'Usar ubicación',
      cancel: 'Cancelar',
    });
    if (!seguro) return;
    await run(async () => {
      try {
        const aqui = await whereAmI();
        if (aqui === 'denied') {
          showAlert(
            'Ubicación',
            'Permite el acceso a tu ubicación o completa la ciudad manualmente.',
          );
        } else {
          setUbicacion({ lat: aqui.latitude, lng: aqui.longitude });
        }
      } catch {
        showAlert('Ubicación no disponible', 'Vuelve a intentarlo.');
      }
    });
  };

  const guardar = (alGuardar: () => void) =>
    run(async () => {
      setGuardando(true);
      try {
        const guardado = await perfil.guardar({ ...textos, ...ubicacion });
        await cache.cancelQueries({ queryKey: key });
        cache.setQueryData(key, guardado);
        setEscrito(null);
        setUbicacion(null);
        await actualizar();
        alGuardar();
      } catch {
        showAlert('No se pudo guardar', 'Tus cambios siguen aquí. Inténtalo de nuevo.');
      }
      setGuardando(false);
    });

  return {
    consulta,
    textos,
    escribir: (cambio: Partial<Textos>) => setEscrito({ ...textos, ...cambio }),
    ubicacion,
    hayCambios: escrito !== null || ubicacion !== null,
    ocupado,
    guardando,
    subirFoto,
    ubicar,
    guardar,
  };
}
