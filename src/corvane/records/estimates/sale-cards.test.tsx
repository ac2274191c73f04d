/*
 * Renders an order card or an estimate card for each row of a table and checks what it shows. A
 * row holds the test's name, the card, the accessibility label the card must carry, the texts that
 * must appear and the texts that must not. For both cards a well-filled record is paired with a
 * sparse one, so formatting and fallbacks are both covered.
 */
import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';

import type { OrderStatus } from '@/corvane/records/orders/order';
import { OrderCard } from '@/corvane/records/orders/order-card';

import { EstimateCard } from './estimate-card';

/**
 * The first order stands at index 2, "Step 3", the third of four steps, hence the expected 75%.
 */
const PIPELINE: OrderStatus[] = [1, 2, 3, 4].map((id) => ({ id, name: `Step ${id}` }));

/**
 * Counts back from now, so the expected ages hold on any day: 15 days read as "2 weeks and 1 day".
 */
const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();

test.each<[string, ReactElement, string, string[], string[]]>([
  [
    'an order under way',
    <OrderCard
      key="1"
      order={{
        id: 1042,
        status: PIPELINE[2],
        company: { name: 'Lumen Diner' },
        total: '1250',
        admin: { name: 'Aisha', lastname: 'Coleman' },
        deadline: '2026-07-14',
        design_started_at: daysAgo(15),
      }}
      pipeline={PIPELINE}
    />,
    'Open order #1042',
    [
      'Lumen Diner',
      'Step 3',
      '75%',
      '$1,250.00',
      'Aisha Coleman',
      'Jul 14',
      '2 weeks and 1 day since deposit',
    ],
    [],
  ],
  [
    'an order of which little is known',
    <OrderCard key="2" order={{ id: 7, total: ' ', design_started_at: daysAgo(1) }} />,
    'Open order #7',
    ['Unknown customer', 'Unassigned', 'OR'],
    ['1 day since deposit', '$0.00'],
  ],
  [
    'an estimate',
    <EstimateCard
      key="3"
      estimate={{
        id: 7,
        number: 'E-12',
        status: 'estimate sent',
        client: { name: 'Ada' },
        total: 0,
      }}
    />,
    'Open estimate #E-12',
    ['#E-12', 'estimate sent', 'Ada', '$0.00'],
    [],
  ],
  [
    'an estimate without a number or a customer',
    <EstimateCard key="4" estimate={{ id: 7, number: '' }} />,
    'Open estimate #7',
    ['#7', 'Unknown customer', 'ES'],
    ['$0.00'],
  ],
])('%s', (_, card, label, shown, hidden) => {
  render(card);
  expect(screen.getByLabelText(label)).toBeTruthy();
  for (const text of shown) expect(screen.getByText(text)).toBeTruthy();
  // `queryByText` returns null for a missing text, where `getByText` would throw.
  for (const text of hidden) expect(screen.queryByText(text)).toBeNull();
});
