/*
 * Nests the contexts of the business area around its screens. The query client is outermost, so
 * every provider below can run queries on the shared cache. A provider reads only contexts that
 * lie further out, so changing the nesting can take away one it needs.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import type { PropsWithChildren } from 'react';

import { Dispensable } from '@/core/ui/error-boundary';
import { MenuDragProvider } from '@/corvane/home/menu/menu-drag-provider';
import { MenuLayoutProvider } from '@/corvane/home/menu/menu-layout-provider';
import { queryClient } from '@/corvane/kit/data/query-client';
import { ClockLocationProvider } from '@/corvane/live/clock/clock-location-provider';
import { CompanyNumbersProvider } from '@/corvane/live/phone/company-numbers-provider';
import { IncomingCallProvider } from '@/corvane/live/phone/incoming-call-provider';
import { PresenceProvider } from '@/corvane/live/presence/presence-provider';
import { saveCallDisposition } from '@/corvane/records/tasks/call-outcome';

/** The context providers that all business screens need. Each one may use those around it. */
export function BusinessProviders({ children }: PropsWithChildren) {
  return (
    <QueryClientProvider client={queryClient}>
      <Dispensable provider={ClockLocationProvider}>
        <Dispensable provider={PresenceProvider}>
          <MenuLayoutProvider>
            <MenuDragProvider>
              <Dispensable provider={CompanyNumbersProvider}>
                <Dispensable provider={Calls}>{children}</Dispensable>
              </Dispensable>
            </MenuDragProvider>
          </MenuLayoutProvider>
        </Dispensable>
      </Dispensable>
    </QueryClientProvider>
  );
}

/**
 * `Dispensable` gets a component and passes no `onOutcome` here, so this wrapper binds it. It
 * stands outside the render function because a component created there would be a new type each
 * time and remount everything inside it.
 */
const Calls = ({ children }: PropsWithChildren) => (
  <IncomingCallProvider onOutcome={saveCallDisposition}>{children}</IncomingCallProvider>
);
