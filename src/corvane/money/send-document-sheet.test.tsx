/*
 * Renders the sheet and works it as a person would: typing addresses, ticking them and pressing
 * the send button. The first test follows one list of recipients through refusals, unticking,
 * adding and removing, so its steps depend on their order. The second changes the customer's
 * address while the sheet is open.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { SendEstimateModal } from './send-document-sheet';

test('the document goes to whom is ticked, the customer and copies apart', async () => {
  const onSubmit = jest.fn();
  await render(
    <SendEstimateModal
      visible
      clientEmail="Ana@x.com"
      busy={false}
      onClose={jest.fn()}
      onSubmit={onSubmit}
    />,
  );
  const add = async (typed: string) => {
    await fireEvent.changeText(screen.getByLabelText('Add another email'), typed);
    await fireEvent.press(screen.getByText('+ Add'));
  };
  const send = () => fireEvent.press(screen.getByRole('button', { name: 'Send estimate' }));

  // The second address equals the customer's once spaces and case are ignored, so it counts as a
  // duplicate.
  for (const [typed, problem] of [
    ['a@b', 'Enter a valid email address'],
    [' ana@X.com ', 'That address is already added'],
  ] as const) {
    await add(typed);
    expect(screen.getByRole('alert')).toHaveTextContent(problem);
  }
  // The customer starts out ticked, so this press unticks the only recipient, and sending must
  // then do nothing. The later press ticks it again.
  const ana = screen.getByRole('checkbox', { name: 'Ana@x.com' });
  await fireEvent.press(ana);
  await send();
  expect(onSubmit).not.toHaveBeenCalled();
  await fireEvent.press(ana);
  // A typed address is submitted trimmed and in lower case, whereas the customer's keeps its
  // spelling.
  await add(' Bo@Y.com ');
  await send();
  expect(onSubmit).toHaveBeenLastCalledWith({
    client_emails: ['Ana@x.com'],
    admin_emails: ['bo@y.com'],
  });

  // A removed customer address can be added again, but then as a CC address.
  await fireEvent.press(screen.getByLabelText('Remove Ana@x.com'));
  await add('ana@x.com');
  await send();
  expect(onSubmit).toHaveBeenLastCalledWith({
    client_emails: [],
    admin_emails: ['bo@y.com', 'ana@x.com'],
  });
});

// With null the sheet opens without a customer address, and the one that arrives later must still
// be selected.
test.each(['old@x.com', null])(
  'a typed copy stays when the customer’s address changes from %s meanwhile',
  async (address) => {
    const onSubmit = jest.fn();
    const sheet = (clientEmail: string | null) => (
      <SendEstimateModal
        visible
        clientEmail={clientEmail}
        busy={false}
        onClose={jest.fn()}
        onSubmit={onSubmit}
      />
    );
    const { rerender } = await render(sheet(address));
    await fireEvent.changeText(screen.getByLabelText('Add another email'), 'bo@y.com');
    await fireEvent.press(screen.getByText('+ Add'));
    // The same sheet is rendered again, not a new one, so the typed address has to survive in its
    // state.
    await rerender(sheet('new@x.com'));
    await fireEvent.press(screen.getByRole('button', { name: 'Send estimate' }));
    expect(onSubmit).toHaveBeenCalledWith({
      client_emails: ['new@x.com'],
      admin_emails: ['bo@y.com'],
    });
  },
);
