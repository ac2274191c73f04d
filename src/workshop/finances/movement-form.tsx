import { useQueryClient } from '@tanstack/react-query';

import { toDateKey } from '@/core/dates/day-key';
import { showAlert } from '@/core/device/dialogs';
import { readNumber } from '@/core/format/read-number';
import { useAppTheme } from '@/core/theme/theme-provider';
import { Formulario } from '@/core/ui/form-sheet';
import { Campo } from '@/core/ui/text-field';
import { useForm } from '@/core/ui/use-form';
import { refreshWorkshop } from '@/workshop/records/queries';
import { cobros, gastos } from '@/workshop/records/resources';
import type { Gasto } from '@/workshop/records/types';

import { kindColor } from './kind-colors';
import type { Kind } from './movements';

type Props = {
  kind: Kind;
  /** The one to correct; left out for a new movement. */
  expense?: Gasto;
  onClose: () => void;
};

/** Writes down what was earned or spent. It closes once the figures behind it count it in. */
export function MovementForm({ kind, expense, onClose }: Props) {
  const cache = useQueryClient();
  const C = useAppTheme();
  const earned = kind === 'cobrados';
  const form = useForm({
    place: expense ? `expense ${expense.id}` : `new ${kind}`,
    title: earned ? 'Registrar cobro' : expense ? 'Editar gasto' : 'Registrar gasto',
    start: {
      concepto: expense?.concepto ?? '',
      monto: String(expense?.monto ?? ''),
      fecha: expense?.fecha?.slice(0, 10) ?? toDateKey(new Date()),
    },
    onClose,
  });

  const save = async () => {
    const { concepto, monto, fecha } = form.fields;
    const [concept, amount] = [concepto.trim(), readNumber(monto) ?? 0];
    if (!concept || amount <= 0) return showAlert('No se pudo guardar', ADVICE);
    const spent = { concepto: concept, monto: amount, fecha };
    await form.save(async () => {
      if (earned) await cobros.crear({ monto: amount, notas: concept, pagado_en: fecha });
      else if (expense) await gastos.actualizar(expense.id, spent);
      else await gastos.crear(spent);
      await refreshWorkshop(cache);
    }, ADVICE);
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
