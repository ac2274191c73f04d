/*
 * Tests what the back button of `ScreenHeader` does with and without a previous screen, using a
 * fake Expo router.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { ScreenHeader } from './screen-header';

const mockRouter = { canGoBack: jest.fn(), back: jest.fn(), replace: jest.fn() };
// The factory reads `mockRouter` only when the hook is called, by which time the constant is set.
jest.mock('expo-router', () => ({ useRouter: () => mockRouter }));

// This clears recorded calls but not return values, so each test sets `canGoBack` itself.
beforeEach(() => jest.clearAllMocks());

const chevron = () => screen.getByRole('button', { name: 'Go back' });

test('the chevron goes back where there is a way back', () => {
  mockRouter.canGoBack.mockReturnValue(true);
  render(<ScreenHeader title="Receipts" fallbackHref="/wallet" />);
  fireEvent.press(chevron());
  expect(mockRouter.back).toHaveBeenCalled();
  expect(mockRouter.replace).not.toHaveBeenCalled();
});

test('on a first screen it opens the fallback, and is missing without one', () => {
  mockRouter.canGoBack.mockReturnValue(false);
  render(<ScreenHeader title="Receipts" fallbackHref="/wallet" />);
  fireEvent.press(chevron());
  // The kit's router puts `/business` before the route.
  expect(mockRouter.replace).toHaveBeenCalledWith('/business/wallet', undefined);

  screen.rerender(<ScreenHeader title="Receipts" />);
  expect(screen.queryByRole('button')).toBeNull();
});
