import { useQueryClient } from '@tanstack/react-query';
import { useNavigation, useRouter } from 'expo-router';
import { useState } from 'react';

import { fieldErrors, httpStatus } from '@/core/api/errors';
import { subirImagen } from '@/core/profile/upload-image';
import { useAuth } from '@/core/session/auth-provider';
import { useDraft } from '@/core/session/use-draft';
import { leerTallerPropio } from '@/core/spaces/own-workshop';
import { tellNotSaved } from '@/core/ui/use-form';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import {
  formularioNegocio,
  keepBusiness,
  negocio,
  refreshNameAndLogo,
  useBusiness,
} from '@/workshop/business/business';
import type { CampoNegocio, FormularioNegocio } from '@/workshop/business/types';

import { checkBusiness, type BusinessErrors } from './sections';

const CHECK_FIELDS = 'Revisa los campos marcados.';
const NOT_SAVED = 'No se pudo guardar. Tus cambios siguen aquí; vuelve a intentarlo.';
const UNCHANGED: Partial<FormularioNegocio> = {};

/**
 * The business record with the changes that are still on the phone. Only what was edited is held
 * here: it stays while newer data comes in, and overwrites nothing else. The `first` time that a
 * business is set up, a save leads to its home.
 */
export function useSettings({ first }: { first: boolean }) {
  const { user } = useAuth();
  const cache = useQueryClient();
  const router = useRouter();
  const business = useBusiness();
  const navigation = useNavigation();
  const changes = useDraft('business settings', UNCHANGED);
  const { draft, setDraft, sending } = changes;
  const [message, setMessage] = useState(changes.failure ? NOT_SAVED : '');
  const [errors, setErrors] = useState<BusinessErrors>({});
  const { busy, run } = useOneAtATime();
  const values = { ...formularioNegocio(business.data), ...draft };

  const edit = (field: CampoNegocio, value: string) => {
    setDraft((before) => ({ ...before, [field]: value }));
    setMessage('');
    setErrors((wrong) =>
      Object.fromEntries(Object.entries(wrong).filter(([other]) => other !== field)),
    );
  };

  const uploadLogo = async () => {
    setMessage('');
    try {
      if (!(await subirImagen('/taller/negocio/logo'))) return;
      await Promise.all([business.refetch(), refreshNameAndLogo(cache)]);
      setMessage('Logotipo guardado.');
    } catch {
      setMessage('No se pudo subir la imagen. Usa JPG o PNG de menos de 10 MB.');
    }
  };

  const save = async (onMissing: (wrong: BusinessErrors) => void) => {
    const wrong = checkBusiness(values);
    setErrors(wrong);
    if (Object.keys(wrong).length) {
      setMessage(CHECK_FIELDS);
      return onMissing(wrong);
    }
    setMessage('');
    const failure = await changes.send(async () => {
      await keepBusiness(cache, user?.id, await negocio.guardar(values));
    });
    if (failure) {
      const refused = httpStatus(failure) === 422;
      setErrors(refused ? fieldErrors(failure) : {});
      setMessage(refused ? CHECK_FIELDS : NOT_SAVED);
      if (changes.isLeft() || !navigation.isFocused()) {
        const reason = refused ? CHECK_FIELDS : 'Vuelve a intentarlo.';
        tellNotSaved('No se pudo guardar', reason, 'Configuración');
      }
      return;
    }
    await refreshNameAndLogo(cache);
    setMessage('Datos del negocio guardados.');
    await goOn();
  };

  /** All is saved by now, whatever becomes of this. */
  const goOn = async () => {
    const workshop = await leerTallerPropio(user!.id!).catch(() => null);
    if (!first || !workshop?.workstation_id || workshop.requiere_configuracion) return;
    router.dismissTo({ pathname: '/negocio/[id]', params: { id: workshop.workstation_id } });
  };

  return {
    business,
    values,
    edit,
    changed: draft !== UNCHANGED,
    errors,
    message,
    busy: busy || sending,
    uploadLogo: () => void run(uploadLogo),
    /** What is wrong in the form itself is told to `onMissing`. */
    save: (onMissing: (wrong: BusinessErrors) => void) => void run(() => save(onMissing)),
  };
}
