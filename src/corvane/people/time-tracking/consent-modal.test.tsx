/*
 * Checks that consent can't be given until each required box is ticked, and what is then reported.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { ConsentModal } from './consent-modal';

test.each([
  [false, [/^I consent/], { stateCode: null, ilWrittenNoticeAck: false }],
  [true, [/^I consent/, /^As the owner/], { stateCode: 'IL', ilWrittenNoticeAck: true }],
])('in Illinois: %p', (isIllinois, boxes, consent) => {
  const onConfirm = jest.fn();
  const props = { visible: true, submitting: false, isIllinois, onCancel: jest.fn(), onConfirm };
  render(<ConsentModal {...props} />);
  for (const name of boxes) {
    fireEvent.press(screen.getByRole('button', { name: /^I Consent/ }));
    expect(onConfirm).not.toHaveBeenCalled();
    fireEvent.press(screen.getByRole('checkbox', { name }));
  }
  fireEvent.press(screen.getByRole('button', { name: /^I Consent/ }));
  expect(onConfirm).toHaveBeenCalledWith(consent);
});
