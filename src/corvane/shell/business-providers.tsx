import { QueryClientProvider } from '@tanstack/react-query';
import type { PropsWithChildren } from 'react';

import { Dispensable } from '@/core/ui/error-boundary';
import { IncomingCallProvider } from '@/corvane/calls/incoming-call-provider';
import { ClockLocationProvider } from '@/corvane/clock/clock-location-provider';
import { CompanyNumbersProvider } from '@/corvane/company-numbers/company-numbers-provider';
import { queryClient } from '@/corvane/data/query-client';
import { MenuDragProvider } from '@/corvane/menu/menu-drag-provider';
import { MenuLayoutProvider } from '@/corvane/menu/menu-layout-provider';
import { PresenceProvider } from '@/corvane/presence/presence-provider';

/** What all business screens stand on. Each provider may use those around it. */
export function BusinessProviders({ children }: PropsWithChildren) {
  return (
    <QueryClientProvider client={queryClient}>
      <Dispensable provider={ClockLocationProvider}>
        <Dispensable provider={PresenceProvider}>
          <MenuLayoutProvider>
            <MenuDragProvider>
              <Dispensable provider={CompanyNumbersProvider}>
                <Dispensable provider={IncomingCallProvider}>{children}</Dispensable>
              </Dispensable>
            </MenuDragProvider>
          </MenuLayoutProvider>
        </Dispensable>
      </Dispensable>
    </QueryClientProvider>
  );
}
