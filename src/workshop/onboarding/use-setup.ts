import { queryOptions, useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { everyFieldError, serverMessage } from '@/core/api/errors';
import { subirImagen } from '@/core/profile/upload-image';
import { useAuth } from '@/core/session/auth-provider';
import { leerTallerPropio } from '@/core/spaces/own-workshop';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import {
  businessQuery,
  formularioNegocio,
  keepBusiness,
  negocio,
  refreshNameAndLogo,
} from '@/workshop/business/business';
import type { DatosNegocio, FormularioNegocio } from '@/workshop/business/types';
import { phoneToSend } from '@/workshop/countries/phone-number';

import { clearDraft, clearLegacyDraft, LAST_STEP, readDraft, writeDraft } from './setup-draft';

const DRAFT_DELAY = 350;

export type Start = {
  /** The business as the server has it. */
  saved: DatosNegocio;
  datos: FormularioNegocio;
  /** Where the owner stopped the last time. */
  paso?: number;
};

/** What the setup begins with. Each opening reads it anew, and nothing replaces it while one writes. */
export const startQuery = (userId: number | undefined) =>
  queryOptions({
    queryKey: ['bienvenida', userId],
    queryFn: async (): Promise<Start> => {
      const [saved, draft] = await Promise.all([negocio.ver(), readDraft(userId)]);
      return { saved, datos: { ...formularioNegocio(saved), ...draft.datos }, paso: draft.paso };
    },
    gcTime: 0,
    staleTime: Infinity,
  });

export type Setup = ReturnType<typeof useSetup>;

/** The steps of the setup, and what is written in them. */
export function useSetup(start: Start) {
  const { user } = useAuth();
  const cache = useQueryClient();
  const [saved, setSaved] = useState(start.saved);
  const [datos, setDatos] = useState(start.datos);
  const [paso, setPaso] = useState(start.paso ?? 0);
  const [finished, setFinished] = useState(false);
  const [error, setError] = useState('');
  const { busy, run } = useOneAtATime();
  const userId = user?.id;

  useEffect(() => {
    if (finished) return;
    const timer = setTimeout(() => void writeDraft(userId, { datos, paso }, saved), DRAFT_DELAY);
    return () => clearTimeout(timer);
  }, [userId, datos, paso, saved, finished]);

  const save = async () => {
    // Both have a place of their own in the settings.
    const { email, web, ...rest } = datos;
    try {
      const answer = await negocio.guardar({ ...rest, telefono: phoneToSend(rest.telefono) });
      await keepBusiness(cache, userId, answer);
      setSaved(answer);
      setDatos(formularioNegocio(answer));
      await refreshNameAndLogo(cache);
      // All is saved by now, whatever becomes of this.
      await leerTallerPropio(userId!).catch(() => undefined);
      setPaso(LAST_STEP);
      void clearLegacyDraft(userId);
    } catch (failure) {
      setError(
        everyFieldError(failure) ||
          serverMessage(failure) ||
          'No se pudo guardar. Tus datos siguen aquí; vuelve a intentarlo.',
      );
    }
  };

  const uploadLogo = async () => {
    setError('');
    try {
      if (!(await subirImagen('/taller/negocio/logo'))) return;
    } catch {
      return setError('No se pudo subir el logotipo. Prueba con otra imagen.');
    }
    void refreshNameAndLogo(cache);
    try {
      setSaved(await cache.fetchQuery({ ...businessQuery(userId), staleTime: 0, retry: 1 }));
    } catch {
      setError('El logotipo se guardó, pero no se pudo mostrar. Lo verás más tarde.');
    }
  };

  return {
    datos,
    paso,
    finished,
    error,
    busy,
    logo: saved.logo_url,
    change: (part: Partial<FormularioNegocio>) => {
      setDatos({ ...datos, ...part });
      setError('');
    },
    chooseLogo: () => run(uploadLogo),
    goBack: () => {
      if (busy) return;
      setPaso(paso - 1);
      setError('');
    },
    goOn: () => {
      const missing = whatIsMissing(paso, datos);
      setError(missing);
      if (missing) return;
      if (paso < LAST_STEP - 1) setPaso(paso + 1);
      else void run(save);
    },
    finish: () => {
      void clearDraft(userId);
      setFinished(true);
    },
    /** For who leaves: what was written a moment ago is kept too. */
    keepDraft: () => writeDraft(userId, { datos, paso }, saved),
  };
}

function whatIsMissing(paso: number, { nombre, moneda }: FormularioNegocio): string {
  if (paso === 0 && !nombre.trim()) return 'Escribe el nombre de tu negocio.';
  if (paso === LAST_STEP - 1 && !/^[A-Z]{3}$/.test(moneda)) {
    return 'Elige una moneda o escribe su código de tres letras.';
  }
  return '';
}
