/*
 * Drives the wizard through a bare component with faked answers, to prove that a retry after a 504
 * doesn't buy the domain twice.
 */
import { act } from '@testing-library/react-native';

import { pass, renderScreen } from '@/core/shell/testing';

import { useDomainWizard, type DomainWizard } from './use-domain-wizard';

test('a domain is ordered once when its order appears only after a lost response', async () => {
  let wizard!: DomainWizard;
  let isListed = false;
  const Wizard = () => {
    wizard = useDomainWizard(async () => isListed);
    return null;
  };
  const { asked } = await renderScreen(<Wizard />, {
    answers: {
      'taller/correo/dominio/disponibilidad': { data: { available: true, quote_id: 'one' } },
      'taller/correo/dominio/checkout': 504,
    },
  });
  await act(() => wizard.check());
  // The first attempt reaches the checkout and fails with the order unlisted. The second finds it
  // listed and skips the checkout.
  for (const listed of [false, true]) {
    isListed = listed;
    act(() => wizard.order());
    await pass(100);
  }
  expect(asked.filter((one) => one.includes('checkout'))).toHaveLength(1);
});
