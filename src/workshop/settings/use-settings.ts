/*
 * Joins the kept form of the business record with the texts that the settings screen shows about
 * it. An edit updates the form and clears the messages it makes outdated. A save first validates
 * on the phone, then sends the form, and turns the outcome into one general message plus errors by
 * field. Logo uploads run apart from the form but share the message and the busy state.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { fieldErrors, httpStatus } from '@/core/api/errors';
import { useAuth } from '@/core/session/auth-provider';
import { ChangedMeanwhile, useKeptForm } from '@/core/session/use-kept-form';
import { leerTallerPropio } from '@/core/spaces/own-workshop';
import { changedWords, tellNotSaved } from '@/core/ui/use-form';
import { businessRecord, formularioNegocio, useBusiness } from '@/workshop/business/business';
import type { CampoNegocio } from '@/workshop/business/types';
import { usePictures } from '@/workshop/business/use-pictures';

import { checkBusiness, type BusinessErrors } from './sections';

const CHECK_FIELDS = 'Revisa los campos marcados.';
const NOT_SAVED = 'No se pudo guardar. Tus cambios siguen aquí; vuelve a intentarlo.';

/**
 * The business record with its unsaved changes. `first` is set during the workshop's initial setup:
 * a save then opens the workshop's home.
 */
export function useSettings({ first }: { first: boolean }) {
  const { user } = useAuth();
  const router = useRouter();
  const business = useBusiness();
  const form = useKeptForm({
    place: 'business settings',
    start: formularioNegocio(business.data),
    record: businessRecord,
    // The settings stay on the screen after a save, so there is nothing to close.
    onClose: () => undefined,
  });
  const pictures = usePictures();
  // If the form already carries a failure when the screen mounts, the user is told at once instead
  // of seeing only unsaved values.
  const [message, setMessage] = useState(form.failure ? NOT_SAVED : '');
  const [errors, setErrors] = useState<BusinessErrors>({});

  const edit = (field: CampoNegocio, value: string) => {
    form.set(field, value);
    setMessage('');
    // Drops just the error of the edited field: with errors for `nombre` and `moneda`, typing a
    // name leaves the one for `moneda`.
    setErrors((wrong) =>
      Object.fromEntries(Object.entries(wrong).filter(([other]) => other !== field)),
    );
  };

  const uploadLogo = async () => {
    setMessage('');
    const failed = () => setMessage('No se pudo subir la imagen. Usa JPG o PNG de menos de 10 MB.');
    // `failed` sets its own message, so the success text must depend on the result or it would
    // replace that message.
    if (await pictures.change('logo', failed)) setMessage('Logotipo guardado.');
  };

  /** Validates and saves. Validation errors found on the phone go to `onMissing`. */
  const save = async (onMissing: (wrong: BusinessErrors) => void) => {
    const wrong = checkBusiness(form.fields);
    // Set even when it is empty, which removes the errors of the previous attempt.
    setErrors(wrong);
    if (Object.keys(wrong).length) {
      setMessage(CHECK_FIELDS);
      return onMissing(wrong);
    }
    setMessage('');
    const { saved, failure, left } = await form.save();
    if (saved) {
      setMessage('Datos del negocio guardados.');
      if (first) await goOn();
    } else if (failure) {
      // A 422 refusal brings errors by field. Other failures clear the field errors and are
      // explained by the general message alone.
      const refused = httpStatus(failure) === 422;
      const why = failure instanceof ChangedMeanwhile ? changedWords(failure) : NOT_SAVED;
      setErrors(refused ? fieldErrors(failure) : {});
      setMessage(refused ? CHECK_FIELDS : why);
      if (!left) return;
      const reason = refused ? CHECK_FIELDS : 'Vuelve a intentarlo.';
      tellNotSaved('No se pudo guardar', reason, 'Configuración');
    }
  };

  /**
   * Opens the workshop's home if its setup is complete. A failure of this fetch is ignored, since
   * the save itself has succeeded.
   */
  const goOn = async () => {
    const workshop = await leerTallerPropio(user!.id!).catch(() => null);
    // Without a workshop id there is nowhere to go, and with an unfinished setup the user stays
    // here.
    if (!workshop?.workstation_id || workshop.requiere_configuracion) return;
    router.dismissTo({ pathname: '/negocio/[id]', params: { id: workshop.workstation_id } });
  };

  return {
    business,
    values: form.fields,
    edit,
    changed: form.changed,
    errors,
    message,
    busy: form.saving || !!pictures.uploading,
    // `void` drops the promises, so that the screen gets plain handlers that return nothing.
    uploadLogo: () => void uploadLogo(),
    save: (onMissing: (wrong: BusinessErrors) => void) => void save(onMissing),
  };
}
