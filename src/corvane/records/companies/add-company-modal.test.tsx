import { fireEvent, screen } from '@testing-library/react-native';

import { pass, renderScreen } from '@/core/shell/testing';

import { AddCompanyModal } from './add-company-modal';

test('what is typed while the details of a place are on their way stays', async () => {
  let send = (_: object) => {};
  const details = new Promise<object>((resolve) => (send = resolve));
  await renderScreen(
    <AddCompanyModal visible initialName="Lumen" onClose={jest.fn()} onCreated={jest.fn()} />,
    {
      answers: {
        'admin/places/autocomplete': { data: [{ place_id: 'a', name: 'Lumen Diner' }] },
        'admin/places/details': () => details,
      },
    },
  );
  await pass(400);
  fireEvent.press(screen.getByText('Lumen Diner'));
  await pass();
  fireEvent.changeText(screen.getByLabelText('Phone'), '555-0101');
  send({ data: { google_business_name: 'Lumen Diner Inc.', phone: null, city: 'Gary' } });
  await pass(50);

  const shown = (label: string) => screen.getByLabelText(label).props.value;
  expect(['Name', 'Phone', 'City'].map(shown)).toEqual(['Lumen Diner Inc.', '555-0101', 'Gary']);
});
