/*
 * Tests the sending sheet as a user sees it, from rejected addresses to the two lists that are
 * submitted. The steps share one rendered sheet, so each starts from the recipients that the
 * previous ones left.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { SendEstimateModal } from './send-document-sheet';

test('the document goes to whom is ticked, and to an address that was typed and not added yet', async () => {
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
  const type = (text: string) =>
    fireEvent.changeText(screen.getByLabelText('Add another email'), text);
  const send = () => fireEvent.press(screen.getByRole('button', { name: 'Send estimate' }));

  // The second address differs from the customer's only in case and outer spaces, and still counts
  // as a duplicate.
  for (const [typed, problem] of [
    ['a@b', 'Enter a valid email address'],
    [' ana@X.com ', 'That address is already added'],
  ] as const) {
    await type(typed);
    await send();
    expect(screen.getByRole('alert')).toHaveTextContent(problem);
  }
  expect(onSubmit).not.toHaveBeenCalled();

  await type(' Bo@Y.com ');
  await fireEvent.press(screen.getByText('+ Add'));
  await fireEvent.press(screen.getByRole('checkbox', { name: 'Ana@x.com' }));
  // This address is left in the field without pressing "+ Add"; sending adds it first. The
  // customer is unticked by now, so `client_emails` is empty.
  await type('cy@z.com');
  await send();
  expect(onSubmit).toHaveBeenCalledWith({
    client_emails: [],
    admin_emails: ['bo@y.com', 'cy@z.com'],
  });

  // Once taken out, the customer's own address is a copy like any other.
  await fireEvent.press(screen.getByLabelText('Remove Ana@x.com'));
  await type('ana@x.com');
  await send();
  expect(onSubmit).toHaveBeenLastCalledWith({
    client_emails: [],
    admin_emails: ['bo@y.com', 'cy@z.com', 'ana@x.com'],
  });
});
