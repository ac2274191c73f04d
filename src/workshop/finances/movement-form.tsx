/*
 * Records a new income or expense, or opens an existing expense for editing. `useForm` holds the
 * fields and supplies the props of the sheet and of its inputs. On saving, `movementBody` turns
 * the fields into values, which are checked before anything is handed to `form.save`. Both kinds
 * share the same three fields and differ in the resource and property names under which they are
 * sent.
 */
import { showAlert } from '@/core/device/dialogs';
import { useAppTheme } from '@/core/theme/theme-provider';
import { Formulario } from '@/core/ui/form-sheet';
import { Campo } from '@/core/ui/text-field';
import { useForm } from '@/core/ui/use-form';
import { cobros, gastos } from '@/workshop/records/resources';
import type { Gasto } from '@/workshop/records/types';
import { NumberField } from '@/workshop/ui/number-field';

import { expenseRecord, movementBody, movementForm } from './expense-record';
import { kindColor } from './kind-colors';
import type { Kind, Period } from './movements';

type Props = {
  kind: Kind;
  /** The expense to edit; left out for a new movement. */
  expense?: Gasto;
  /** The period in which the expense was listed. */
  period: Period;
  onClose: () => void;
};

/** The form of an income or an expense. It closes once the figures behind it are refetched. */
export function MovementForm({ kind, expense, period, onClose }: Props) {
  const C = useAppTheme();
  const earned = kind === 'cobrados';
  // `place` tells the forms apart, as in 'expense 7' or 'new cobrados'. `about` and `record` stay
  // undefined for a new movement.
  const form = useForm({
    place: expense ? `expense ${expense.id}` : `new ${kind}`,
    title: earned ? 'Registrar cobro' : expense ? 'Editar gasto' : 'Registrar gasto',
    about: expense?.concepto,
    start: movementForm(expense),
    record: expense && expenseRecord(expense.id, period),
    onClose,
  });

  const save = async () => {
    const { concepto, monto, fecha } = movementBody(form.fields);
    // An empty concept, or an amount of zero or less, ends here with an alert. `form.save` isn't
    // called, so the sheet stays open with what was typed.
    if (!concepto || monto <= 0) return showAlert('No se pudo guardar', ADVICE);
    // Wrapped in a function so that no request starts here: `form.save` receives it and decides
    // about calling it. The concept travels as `notas` for a payment and as `concepto` for an
    // expense, and the date as `pagado_en` or `fecha`.
    const make = () =>
      earned
        ? cobros.crear({ monto, notas: concepto, pagado_en: fecha })
        : gastos.crear({ concepto, monto, fecha });
    await form.save(make, ADVICE);
  };

  return (
    <Formulario {...form.frame} onGuardar={save} colorAccion={kindColor(kind, C)}>
      <Campo
        etiqueta="Concepto"
        placeholder={earned ? 'Ej: Pago por retapizado' : 'Ej: Tela para un sofá'}
        {...form.field('concepto')}
      />
      <NumberField etiqueta="Monto" {...form.field('monto')} />
      <Campo etiqueta="Fecha (AAAA-MM-DD)" {...form.field('fecha')} />
    </Formulario>
  );
}

/**
 * Declared below the component, but read only when the user saves, by which time the module has
 * been fully evaluated.
 */
const ADVICE = 'Revisa el concepto, el monto y la fecha (AAAA-MM-DD).';
