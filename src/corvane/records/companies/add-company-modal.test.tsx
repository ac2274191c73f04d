/*
 * Tests two awkward moments in adding a company: details of a place that arrive after the user has
 * typed on, and an address that fails when its company already exists. The answers are held back
 * or made to fail, and the assertions look at the fields shown, the requests sent and the company
 * handed over.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { pass, renderScreen } from '@/core/shell/testing';

import { AddCompanyModal } from './add-company-modal';

test('what is typed while the details of a place are on their way stays', async () => {
  // Keeps the promise's `resolve`, so that the test decides when the details arrive.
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
  // The initial name is searched without any typing, and this waits for its suggestions.
  await pass(400);
  fireEvent.press(screen.getByText('Lumen Diner'));
  await pass();
  fireEvent.changeText(screen.getByLabelText('Phone'), '555-0101');
  // The null phone would empty the field if the typed number weren't kept. The name wasn't edited
  // after the choice, so the fuller one replaces it.
  send({ data: { google_business_name: 'Lumen Diner Inc.', phone: null, city: 'Gary' } });
  await pass(50);

  const shown = (label: string) => screen.getByLabelText(label).props.value;
  expect(['Name', 'Phone', 'City'].map(shown)).toEqual(['Lumen Diner Inc.', '555-0101', 'Gary']);
});

test('a company whose address fails is made once, and goes to whoever waits for it', async () => {
  const onCreated = jest.fn();
  const { asked } = await renderScreen(
    <AddCompanyModal visible initialName="Orbit" onClose={jest.fn()} onCreated={onCreated} />,
    {
      answers: {
        'admin/company': { data: { id: 9 } },
        'admin/company-location': 500,
        'admin/company-locations': { data: [] },
      },
    },
  );
  fireEvent.changeText(screen.getByLabelText('City'), 'Gary');
  fireEvent.press(screen.getByText('Create company'));
  await pass(50);
  expect(screen.getByText("The company is saved, its address isn't.")).toBeTruthy();
  fireEvent.press(screen.getByText('Save address'));
  await pass(50);
  // The company's own path may appear once only. The second save has to send the address alone.
  const sent = asked.filter((request) => request.startsWith('post admin/company'));
  expect(sent).toEqual([
    'post admin/company',
    'post admin/company-location',
    'post admin/company-location',
  ]);

  // The company is held back while the form is open, since another try may still save its address.
  expect(onCreated).not.toHaveBeenCalled();
  fireEvent.press(screen.getByLabelText('Close'));
  expect(onCreated).toHaveBeenCalledWith({ id: 9, name: 'Orbit', phone: null });
});
