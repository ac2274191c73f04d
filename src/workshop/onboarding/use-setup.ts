/*
 * Runs the guided setup between a draft on the phone and the business record on the server. What
 * the owner enters is laid over the saved record, and after a short pause it is written to the
 * draft together with the step. Going on checks the current step and advances, until the currency
 * step sends the entered values to the server and opens the domain step. Finishing deletes the
 * draft.
 */
import { queryOptions } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';

import { changeRecord, type Stored } from '@/core/api/change-record';
import { errorMessage, everyFieldError } from '@/core/api/errors';
import { useAuth } from '@/core/session/auth-provider';
import { leerTallerPropio } from '@/core/spaces/own-workshop';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { businessRecord, formularioNegocio } from '@/workshop/business/business';
import type { DatosNegocio, FormularioNegocio } from '@/workshop/business/types';
import { usePictures } from '@/workshop/business/use-pictures';
import { phoneToSend } from '@/workshop/countries/phone-number';

import {
  clearDraft,
  clearLegacyDraft,
  LAST_STEP,
  readDraft,
  writeDraft,
  type SetupDraft,
} from './setup-draft';

/**
 * Milliseconds without a change before the draft is written.
 */
const DRAFT_DELAY = 350;
const NOT_SAVED = 'No se pudo guardar. Tus datos siguen aquí; vuelve a intentarlo.';

/** The stored setup draft. Read on each opening, and never refetched while the owner types. */
export const draftQuery = (userId: number | undefined) =>
  queryOptions({
    queryKey: ['bienvenida', userId],
    queryFn: () => readDraft(userId),
    gcTime: 0,
    staleTime: 'static',
  });

/**
 * The business record without `email` and `web`, which the settings manage and the setup never
 * sends.
 */
const record: Stored<FormularioNegocio> = {
  ...businessRecord,
  // `rest` lacks the two removed fields, hence the cast.
  write: ({ email, web, telefono, ...rest }) =>
    businessRecord.write({ ...rest, telefono: phoneToSend(telefono) } as FormularioNegocio),
};

export type Setup = ReturnType<typeof useSetup>;

/** The state of the setup: the current step and the entered values. */
export function useSetup(draft: SetupDraft, business: DatosNegocio) {
  const userId = useAuth().user?.id;
  // The draft is taken over on the first render alone, so it must be loaded before this hook runs.
  const [typed, setTyped] = useState(draft.datos);
  const [paso, setPaso] = useState(draft.paso ?? 0);
  const [finished, setFinished] = useState(false);
  const [error, setError] = useState('');
  const { busy, run } = useOneAtATime();
  const pictures = usePictures();
  const isBusy = busy || !!pictures.uploading;
  const before = formularioNegocio(business);
  // Entered values win over saved ones. Once `typed` is emptied, the business record shows through
  // again.
  const datos = { ...before, ...typed };

  const keepDraft = () => writeDraft(userId, { datos, paso }, business);
  // The effect event lets the timer use the latest values without making the function a dependency
  // of the effect.
  const keep = useEffectEvent(() => void keepDraft());
  useEffect(() => {
    // Without this check, a timer could write the draft again after `finish` has deleted it.
    if (finished) return;
    const timer = setTimeout(keep, DRAFT_DELAY);
    return () => clearTimeout(timer);
  }, [typed, paso, business, finished]);

  const save = async () => {
    try {
      // If this fails, `typed` and the step stay as they are, so the owner can try again.
      await changeRecord(record, typed, before);
      setTyped({});
      // Ignore a failure of this refetch: the save itself has succeeded.
      await leerTallerPropio(userId!).catch(() => undefined);
      setPaso(LAST_STEP);
      // `readDraft` falls back to the legacy draft when the current one is gone, so an old one
      // left here could reappear after `finish`.
      void clearLegacyDraft(userId);
    } catch (failure) {
      setError(everyFieldError(failure) || errorMessage(failure, NOT_SAVED, NOT_SAVED));
    }
  };

  return {
    datos,
    paso,
    finished,
    error,
    busy: isBusy,
    logo: business.logo_url,
    change: (part: Partial<FormularioNegocio>) => {
      setTyped({ ...typed, ...part });
      setError('');
    },
    chooseLogo: () => {
      setError('');
      const failed = () => setError('No se pudo subir el logotipo. Prueba con otra imagen.');
      void pictures.change('logo', failed);
    },
    // Must not be called on step 0, as it would give -1; the screen leaves the setup there
    // instead.
    goBack: () => {
      if (isBusy) return;
      setPaso(paso - 1);
      setError('');
    },
    goOn: () => {
      const missing = whatIsMissing(paso, datos);
      setError(missing);
      if (missing) return;
      // Steps 0 to 3 just advance. On step 4 the save itself moves on, and only if it succeeds.
      if (paso < LAST_STEP - 1) setPaso(paso + 1);
      else void run(save);
    },
    finish: () => {
      void clearDraft(userId);
      setFinished(true);
    },
    /** Stores the draft at once. Call it on leaving, so that the last keystrokes are kept. */
    keepDraft,
  };
}

/**
 * Returns the message to show, or an empty string if the step may be left. As a currency "MXN"
 * passes, while "mxn" and "MX" don't.
 */
function whatIsMissing(paso: number, { nombre, moneda }: FormularioNegocio): string {
  if (paso === 0 && !nombre.trim()) return 'Escribe el nombre de tu negocio.';
  if (paso === LAST_STEP - 1 && !/^[A-Z]{3}$/.test(moneda)) {
    return 'Elige una moneda o escribe su código de tres letras.';
  }
  return '';
}
