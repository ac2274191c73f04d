/*
 * Drives the field through one long scenario: typing with pauses, choosing a suggestion, clearing
 * it and typing free text. The steps build on each other, and `inputs` collects each search that
 * reaches the fake endpoint.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { pass, renderScreen } from '@/core/shell/testing';

import { PlacesAutocompleteField } from './places-autocomplete-field';

/**
 * The field doesn't keep its own text, so a parent has to hold it and pass it back.
 */
function Form() {
  const [text, setText] = useState('');
  return <PlacesAutocompleteField label="Location" value={text} onChangeText={setText} />;
}

test('a place is looked up once the typing rests, and stands there until it is cleared', async () => {
  const place = {
    place_id: 'a',
    name: 'Lumen Diner',
    formatted_address: '12 Main St, Springfield',
  };
  const inputs: string[] = [];
  await renderScreen(<Form />, {
    answers: {
      'admin/places/autocomplete': ({ params }: any) => {
        inputs.push(params.input);
        return { data: params.input === 'lume' ? [place] : [] };
      },
    },
  });
  const type = async (text: string, ms: number) => {
    fireEvent.changeText(screen.getByLabelText('Location'), text);
    await pass(ms);
  };
  // Two letters are too few even after 400 ms. "lum" is long enough but rests for only 200 of the
  // 300 ms, so just "lume" is sent.
  await type('lu', 400);
  await type('lum', 200);
  await type('lume', 320);
  expect(inputs).toEqual(['lume']);

  await type('lu', 0);
  expect(screen.queryByText('Lumen Diner')).toBeNull();
  await type('lume', 320);
  fireEvent.press(screen.getByText('Lumen Diner'));
  // Waiting past the delay shows that the address filled in by the choice isn't looked up itself.
  await pass(400);
  expect(screen.getByText('12 Main St, Springfield')).toBeVisible();
  expect(inputs).toEqual(['lume', 'lume']);

  fireEvent.press(screen.getByLabelText('Clear the place'));
  expect(screen.getByLabelText('Location')).toHaveProp('value', '');
  await type('Back room', 320);
  expect(screen.getByLabelText('Location')).toHaveProp('value', 'Back room');
});
