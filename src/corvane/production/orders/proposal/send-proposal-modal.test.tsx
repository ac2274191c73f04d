/*
 * Checks that the open form takes over a new customer address without losing a recipient that the
 * user added.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { SendProposalModal } from './send-proposal-modal';

test('a typed copy stays when the customer’s address changes meanwhile', async () => {
  const onSubmit = jest.fn();
  const sheet = (customerEmail: string) => (
    <SendProposalModal
      visible
      customerEmail={customerEmail}
      clientName="Ana"
      busy={false}
      onClose={jest.fn()}
      onSubmit={onSubmit}
    />
  );
  const { rerender } = await render(sheet('old@x.com'));
  await fireEvent.changeText(screen.getByLabelText('Add another email'), 'bo@y.com');
  await fireEvent.press(screen.getByText('+ Add'));
  // Only the customerEmail prop differs, so the form stays mounted and keeps its state. The
  // customer's row must follow the prop, while the added one stays.
  await rerender(sheet('new@x.com'));
  await fireEvent.press(screen.getByRole('button', { name: 'Send proposal' }));
  expect(onSubmit).toHaveBeenCalledWith(['new@x.com', 'bo@y.com']);
});
