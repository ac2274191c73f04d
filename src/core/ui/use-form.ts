import { httpStatus, mayBeDone, obstacleOf, spanishMessage } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { ChangedMeanwhile, useKeptForm, type KeptForm } from '@/core/session/use-kept-form';
import { inThisSpace } from '@/core/spaces/active-workstation';

const ADVICE = 'Revisa los datos e intenta de nuevo.';
type Advice = string | ((failure: unknown) => string);

/**
 * The state and the save of a `Formulario`:
 *
 *     <Formulario {...form.frame} onGuardar={() => form.save(send)}>
 *       <Campo etiqueta="Nombre" {...form.field('nombre')} />
 *
 * The draft is kept until it is saved, and a failed save shows an alert even if the user has left.
 */
export function useForm<Fields extends object>({
  title,
  about,
  reopen,
  ...kept
}: KeptForm<Fields> & {
  title: string;
  /** The name of the edited record, for the alert shown if the user has left the form. */
  about?: string;
  /** Navigates back to the form, where simply opening it again wouldn't find the draft. */
  reopen?: () => void;
}) {
  const { save, ...form } = useKeptForm(kept);
  const { fields, set, saving, close } = form;
  const name = about ? `${title}: ${about}` : title;
  const saveAndTell = async (
    make?: Parameters<typeof save>[0],
    advice: Advice = ADVICE,
    failed = 'No se pudo guardar',
  ) => {
    const repeat = inThisSpace(() => void saveAndTell(make, advice, failed));
    const { saved, failure, left, again } = await save(make);
    if (failure) {
      // No retry for input that the server rejected: it has to be corrected first.
      const mayHelp = again && (mayBeDone(failure) || httpStatus(failure) === 401);
      const ways = { reopen, repeat: mayHelp ? repeat : undefined };
      tellNotSaved(failed, whyNot(failure, advice), left && name, ways);
    }
    return { saved, failure };
  };
  return {
    ...form,
    frame: { visible: true, titulo: title, guardando: saving, onCerrar: close },
    field: <Name extends keyof Fields>(name: Name) => ({
      valor: fields[name],
      onChange: (value: Fields[Name]) => set(name, value),
    }),
    /**
     * Saves, and shows an alert on failure. `advice` is the text for input that the server rejects.
     */
    save: saveAndTell,
  };
}

/**
 * Shows an alert for a failed save. If the user has left the form, it says where to find the draft.
 */
export function tellNotSaved(
  failed: string,
  reason: string,
  leftForm: string | false,
  { reopen, repeat }: { reopen?: () => void; repeat?: () => void } = {},
): void {
  if (!leftForm) return showAlert(failed, reason);
  const stays = `Lo que escribiste en «${leftForm}» sigue ahí`;
  const way = reopen ?? repeat;
  if (!way) return showAlert(failed, `${reason}\n\n${stays}: ábrelo otra vez.`);
  showAlert(failed, `${reason}\n\n${stays}.`, [
    { text: 'Ahora no', style: 'cancel' },
    { text: reopen ? 'Abrir' : 'Reintentar', onPress: way },
  ]);
}

export const changedWords = ({ now }: ChangedMeanwhile): string =>
  `Alguien cambió esto mientras tanto${now ? `: ahora dice «${now}»` : ''}. Guarda otra vez para dejar lo tuyo.`;

function whyNot(failure: unknown, advice: Advice): string {
  if (failure instanceof ChangedMeanwhile) return changedWords(failure);
  if (advice instanceof Function) return advice(failure);
  return obstacleOf(failure) ?? (httpStatus(failure) ? advice : spanishMessage(failure, advice));
}
