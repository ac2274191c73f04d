import { useRef, type PropsWithChildren } from 'react';

import { useTextos } from '@/core/preferences/texts';

import { FormBar } from './form-bar';
import { SavingContext } from './saving-context';
import { SheetFrame } from './sheet';

/** A second press on "Guardar" (save) within this time counts as a double tap, in ms. */
const DOUBLE_TAP_MS = 500;

type Props = PropsWithChildren<{
  visible: boolean;
  titulo: string;
  guardando: boolean;
  onCerrar: () => void;
  /** Saves the form. Not called again before the promise that it returns has settled. */
  onGuardar: () => unknown;
  colorAccion?: string;
}>;

/** A form in a bottom sheet. */
export function Formulario(props: Props) {
  const { visible, titulo, guardando, onCerrar, onGuardar, colorAccion, children } = props;
  const textos = useTextos();
  const running = useRef(false);

  const save = async () => {
    if (running.current) return;
    running.current = true;
    const pause = new Promise((resolve) => setTimeout(resolve, DOUBLE_TAP_MS));
    const run = async () => onGuardar();
    await run().finally(async () => {
      await pause;
      running.current = false;
    });
  };

  return (
    <SheetFrame
      visible={visible}
      onClose={onCerrar}
      bar={
        <FormBar
          title={textos(titulo)}
          cancel={textos('Cancelar')}
          onCancel={onCerrar}
          action={textos('Guardar')}
          onAction={() => void save()}
          busy={guardando}
          color={colorAccion}
        />
      }
    >
      <SavingContext value={guardando}>{children}</SavingContext>
    </SheetFrame>
  );
}
