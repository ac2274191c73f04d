import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { toDateKey } from '@/core/dates/day-key';
import { showAlert } from '@/core/device/dialogs';
import { useAppTheme } from '@/core/theme/theme-provider';
import { Formulario } from '@/core/ui/form-sheet';
import { Campo } from '@/core/ui/text-field';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { readAmount } from '@/workshop/records/money';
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
  const { busy, run } = useOneAtATime();
  const [concepto, setConcepto] = useState(expense?.concepto ?? '');
  const [monto, setMonto] = useState(String(expense?.monto ?? ''));
  const [fecha, setFecha] = useState(expense?.fecha?.slice(0, 10) ?? toDateKey(new Date()));
  const earned = kind === 'cobrados';

  const save = async () => {
    const [concept, amount] = [concepto.trim(), readAmount(monto)];
    if (!concept || !amount) return refuse();
    const spent = { concepto: concept, monto: amount, fecha };
    try {
      if (earned) await cobros.crear({ monto: amount, notas: concept, pagado_en: fecha });
      else if (expense) await gastos.actualizar(expense.id, spent);
      else await gastos.crear(spent);
    } catch {
      return refuse();
    }
    await refreshWorkshop(cache);
    onClose();
  };

  return (
    <Formulario
      visible
      titulo={earned ? 'Registrar cobro' : expense ? 'Editar gasto' : 'Registrar gasto'}
      guardando={busy}
      onCerrar={() => !busy && onClose()}
      onGuardar={() => run(save)}
      colorAccion={kindColor(kind, C)}
    >
      <Campo
        etiqueta="Concepto"
        valor={concepto}
        onChange={setConcepto}
        placeholder={earned ? 'Ej: Pago por retapizado' : 'Ej: Tela para un sofá'}
      />
      <Campo etiqueta="Monto" valor={monto} onChange={setMonto} teclado="decimal-pad" />
      <Campo etiqueta="Fecha (AAAA-MM-DD)" valor={fecha} onChange={setFecha} />
    </Formulario>
  );
}

const refuse = () =>
  showAlert('No se pudo guardar', 'Revisa el concepto, el monto y la fecha (AAAA-MM-DD).');
