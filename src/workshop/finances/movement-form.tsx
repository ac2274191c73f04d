import { toDateKey } from '@/core/dates/day-key';
import { showAlert } from '@/core/device/dialogs';
import { readNumber } from '@/core/format/read-number';
import { useAppTheme } from '@/core/theme/theme-provider';
import { Formulario } from '@/core/ui/form-sheet';
import { Campo } from '@/core/ui/text-field';
import { useForm } from '@/core/ui/use-form';
import { cobros, gastos } from '@/workshop/records/resources';
import type { Gasto } from '@/workshop/records/types';

import { kindColor } from './kind-colors';
import type { Kind, Period } from './movements';

type Props = {
  kind: Kind;
  /** The one to correct; left out for a new movement. */
  expense?: Gasto;
  /** The one that the expense was found in. */
  period: Period;
  onClose: () => void;
};

const formOf = (expense?: Gasto) => ({
  concepto: expense?.concepto ?? '',
  monto: String(expense?.monto ?? ''),
  fecha: expense?.fecha?.slice(0, 10) ?? toDateKey(new Date()),
});

const bodyOf = ({ concepto, monto, fecha }: ReturnType<typeof formOf>) => ({
  concepto: concepto.trim(),
  monto: readNumber(monto) ?? 0,
  fecha,
});

/** An expense has no address of its own: it is among those of its period. */
const expenseRecord = (id: number, period: Period) =>
  gastos.record(id, formOf, bodyOf, async () =>
    (await gastos.listar(period)).find((expense) => expense.id === id),
  );

/** Writes down what was earned or spent. It closes once the figures behind it count it in. */
export function MovementForm({ kind, expense, period, onClose }: Props) {
  const C = useAppTheme();
  const earned = kind === 'cobrados';
  const form = useForm({
    place: expense ? `expense ${expense.id}` : `new ${kind}`,
    title: earned ? 'Registrar cobro' : expense ? 'Editar gasto' : 'Registrar gasto',
    start: formOf(expense),
    record: expense && expenseRecord(expense.id, period),
    onClose,
  });

  const save = async () => {
    const { concepto, monto, fecha } = bodyOf(form.fields);
    if (!concepto || monto <= 0) return showAlert('No se pudo guardar', ADVICE);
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
      <Campo etiqueta="Monto" teclado="decimal-pad" {...form.field('monto')} />
      <Campo etiqueta="Fecha (AAAA-MM-DD)" {...form.field('fecha')} />
    </Formulario>
  );
}

const ADVICE = 'Revisa el concepto, el monto y la fecha (AAAA-MM-DD).';
