/*
 * Shows either the estimates or the invoices below a switch, starting with the estimates. Only the
 * chosen list is mounted, so switching discards the other list's component state.
 */
import { useState } from 'react';

import { Header } from '@/corvane/kit/ui/header';
import { Screen } from '@/corvane/kit/ui/screen';
import { Segmented } from '@/corvane/kit/ui/segmented';

import { EstimatesList } from './estimates-list';
import { InvoicesList } from './invoices-list';

/**
 * The constant keys also form the type of the state below.
 */
const SEGMENTS = [
  { key: 'estimates', label: 'Estimates' },
  { key: 'invoices', label: 'Invoices' },
] as const;

/** The sales screen, which switches between estimates and invoices. */
export function SalesScreen() {
  const [segment, setSegment] = useState<(typeof SEGMENTS)[number]['key']>('estimates');
  return (
    <Screen>
      <Header title="Sales" />
      <Segmented options={SEGMENTS} value={segment} onChange={setSegment} />
      {segment === 'estimates' ? <EstimatesList /> : <InvoicesList />}
    </Screen>
  );
}
