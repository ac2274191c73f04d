/*
 * Drives the sign-in screen inside the real session provider, with the HTTP answers and Facebook's
 * SDK faked. Each test sets the answers by path, acts through labels and buttons as a user would,
 * then checks the visible messages and the recorded requests.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { clearToken, getToken } from '@/core/api/storage';
import { answerWith } from '@/core/api/testing';

import { AuthProvider } from './auth-provider';
import { facebookSdk } from './facebook-sdk';
import { LoginScreen } from './login-screen';

jest.mock('@/core/build', () => ({ build: { facebookLoginEnabled: true } }));
// `facebookLoginAvailable` needs both the build flag and the SDK, so both are faked as present.
// Each test decides what `logIn` resolves to.
jest.mock('./facebook-sdk', () => ({ facebookSdk: { isPresent: () => true, logIn: jest.fn() } }));

/** The response for each path: a body, or the error message of a rejection. */
let answers: Record<string, object | string>;
/**
 * Path and parsed body of each request, in the order sent.
 */
let sent: [string, unknown][];
answerWith(({ url, data }) => {
  sent.push([url!, data && JSON.parse(data)]);
  // A path without an entry answers with an empty object, not an error.
  const answer = answers[url!] ?? {};
  if (typeof answer === 'string') throw new Error(answer);
  return answer;
});

beforeEach(async () => {
  answers = {};
  sent = [];
  // The stored token outlives a test, so it is cleared before the provider mounts and could read
  // it.
  await clearToken();
  render(<LoginScreen />, { wrapper: AuthProvider });
  // Lets the provider's pending start-up work settle before the test acts.
  await act(async () => undefined);
});

const fill = (email: string, password: string) => {
  fireEvent.changeText(screen.getByLabelText('Email'), email);
  fireEvent.changeText(screen.getByLabelText('Password'), password);
};

test('a sign-in goes out once, while nothing can be changed', async () => {
  fill(' marta@example.com ', ' secret ');
  const submit = screen.getByRole('button', { name: 'Sign In' });
  fireEvent.press(submit);
  // A second submit by keyboard while the first is still pending; the single entry in `sent` below
  // proves it was ignored.
  fireEvent(screen.getByLabelText('Password'), 'submitEditing');
  expect(screen.getByLabelText('Email')).toHaveProp('readOnly', true);
  expect(submit).toBeDisabled();
  // `/login` got the default empty object, so the answer holds no token.
  await screen.findByText('El servidor no devolvió una sesión válida.');
  // The address is trimmed, but the password keeps its spaces because they may belong to it.
  expect(sent).toEqual([
    ['/login', { email: 'marta@example.com', password: ' secret ', from: 'app' }],
  ]);
  expect(screen.getByLabelText('Email')).toHaveProp('value', ' marta@example.com ');
});

test('nothing is sent without an address and a password', async () => {
  // Two spaces count as no password.
  fill('marta@example.com', '  ');
  fireEvent.press(screen.getByText('Sign In'));
  await screen.findByText('Email and password are required');
  expect(sent).toEqual([]);
});

test('a new Facebook identity is linked to an account once', async () => {
  answers = {
    '/auth/velmora/facebook/challenge': { nonce: 'n' },
    '/auth/velmora/facebook/login': { link_required: true, link_ticket: 't' },
    '/auth/velmora/facebook/link': 'Wrong password',
    '/user-profile': { data: { id: 5 } },
  };
  const facebook = jest.mocked(facebookSdk.logIn);

  // Cancelling Facebook's dialog returns to the form without an error.
  facebook.mockResolvedValueOnce({ isCancelled: true });
  fireEvent.press(screen.getByText('Continue with Facebook'));
  await waitFor(() => expect(screen.getByText('Sign In')).toBeVisible());
  expect(screen.queryByRole('alert')).toBeNull();

  facebook.mockResolvedValueOnce({ isCancelled: false, token: 'f' });
  fireEvent.press(screen.getByText('Continue with Facebook'));
  await screen.findByText(/^Confirm your Velmora account once/);
  expect(screen.queryByText('Continue with Facebook')).toBeNull();
  expect(sent.at(-1)).toEqual([
    '/auth/velmora/facebook/login',
    { token: 'f', kind: 'classic', nonce: 'n' },
  ]);

  fill(' marta@example.com ', 'x');
  fireEvent.press(screen.getByText('Link and sign in'));
  await screen.findByText('Wrong password');

  // The same ticket 't' is used again after the failed attempt, so a wrong password doesn't end
  // the linking.
  answers['/auth/velmora/facebook/link'] = { access_token: 'a' };
  fireEvent.press(screen.getByText('Link and sign in'));
  await waitFor(async () => expect(await getToken()).toBe('a'));
  // The link request is second to last, as one more request follows it once the token is there.
  expect(sent.at(-2)).toEqual([
    '/auth/velmora/facebook/link',
    { link_ticket: 't', email: 'marta@example.com', password: 'x' },
  ]);

  fireEvent.press(await screen.findByText('Cancel linking'));
  expect(screen.getByText('Sign In')).toBeVisible();
});
