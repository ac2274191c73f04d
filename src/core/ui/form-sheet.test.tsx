/*
 * Tests how a form behaves around saving, first with two quick presses on its save button, then
 * rendered again with `guardando` set. The second part covers the controls that must lock and the
 * one that must not.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { Button } from './button';
import { Opciones } from './choices';
import { Formulario } from './form-sheet';
import { SearchField } from './search-field';
import { Campo } from './text-field';

// Returns each text unchanged, so the queries below can use the Spanish texts.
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
      <Opciones
        etiqueta="Tipo"
        valor={1}
        opciones={[{ valor: 1, texto: 'Taller' }]}
        onChange={jest.fn()}
      />
      <SearchField label="Buscar" value="sofá" onChange={jest.fn()} />
      <Button title="Agregar otro" onPress={jest.fn()} />
    </Formulario>
  );
  // `guardando` stays false here, so the button remains enabled for both presses. The single call
  // therefore comes from the guard in `Formulario`, not from a disabled button.
  render(form(false));
  const guardar = () => screen.getByRole('button', { name: 'Guardar' });
  fireEvent.press(guardar());
  fireEvent.press(guardar());
  expect(onGuardar).toHaveBeenCalledTimes(1);

  screen.rerender(form(true));
  expect(guardar()).toBeDisabled();
  for (const typed of ['Ana', 'sofá']) {
    expect(screen.getByDisplayValue(typed)).toHaveProp('readOnly', true);
  }
  expect(screen.getByRole('radio', { name: 'Taller' })).toBeDisabled();
  for (const name of ['Limpiar búsqueda', 'Agregar otro']) {
    expect(screen.getByRole('button', { name })).toBeDisabled();
  }
  // Cancel sits in the form's bar, outside `SavingContext`, so the user can leave while saving is
  // under way.
  expect(screen.getByRole('button', { name: 'Cancelar' })).toBeEnabled();
});
