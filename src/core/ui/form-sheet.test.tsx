import { fireEvent, render, screen } from '@testing-library/react-native';

import { Formulario } from './form-sheet';
import { Campo } from './text-field';

jest.mock('@/core/preferences/texts', () => ({ useTextos: () => (texto: string) => texto }));

test('a second tap saves nothing more, and what is being saved is not changed', () => {
  const onGuardar = jest.fn();
  const form = (guardando: boolean) => (
    <Formulario
      visible
      titulo="Nuevo cliente"
      guardando={guardando}
      onCerrar={jest.fn()}
      onGuardar={onGuardar}
    >
      <Campo etiqueta="Nombre" valor="Ana" onChange={jest.fn()} />
    </Formulario>
  );
  render(form(false));
  const guardar = () => screen.getByRole('button', { name: 'Guardar' });
  fireEvent.press(guardar());
  fireEvent.press(guardar());
  expect(onGuardar).toHaveBeenCalledTimes(1);

  screen.rerender(form(true));
  expect(guardar()).toBeDisabled();
  expect(screen.getByDisplayValue('Ana').props.readOnly).toBe(true);
});
