/*
 * Puts the number of matching orders in the title, as reported by the list below it; at 0 the
 * title is just "Orders".
 */
import { useState } from 'react';

import { Header } from '@/corvane/kit/ui/header';
import { Screen } from '@/corvane/kit/ui/screen';

import { OrdersList } from './orders-list';

export function OrdersTab() {
  const [count, setCount] = useState(0);
  return (
    <Screen>
      <Header title={count > 0 ? `Orders (${count})` : 'Orders'} />
      <OrdersList onCount={setCount} />
    </Screen>
  );
}
