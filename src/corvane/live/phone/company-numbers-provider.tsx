import { useQuery } from '@tanstack/react-query';
import { createContext, use, useMemo, type PropsWithChildren } from 'react';

import { errorMessage } from '@/core/api/errors';
import { personIdOf } from '@/core/session/person';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { useAuth } from '@/corvane/kit/session/use-auth';

import { getCompanyNumbers, type CompanyNumber } from './api';

type CompanyNumbers = {
  numbers: CompanyNumber[];
  /** True during the first load, but not during a refetch. */
  loading: boolean;
  error: string | null;
  refetch: (silent?: boolean) => void;
};

const CompanyNumbersContext = createContext<CompanyNumbers | null>(null);

/** The firm's phone numbers, for making calls and sending texts. Null outside of the provider. */
export const useCompanyNumbers = (): CompanyNumbers | null => use(CompanyNumbersContext);

/**
 * The firm's phone numbers, for any staff member. The array keeps its identity while they don't
 * change.
 */
export function useCompanyPhones(): string[] {
  const numbers = useCompanyNumbersQuery().data;
  return useMemo(() => numbers?.map(({ phone_number }) => phone_number) ?? [], [numbers]);
}

/**
 * The shared query for the firm's numbers. Calls and texts need them, so a failed fetch is retried,
 * at growing intervals, until it succeeds.
 */
export function useCompanyNumbersQuery(enabled = true) {
  return useQuery({
    queryKey: ['companyNumbers', useActiveWorkstation()],
    queryFn: getCompanyNumbers,
    enabled,
    refetchInterval: ({ state }) =>
      state.status === 'error' && Math.min(state.errorUpdateCount * 5000, 60_000),
  });
}

/** Provides the firm's phone numbers to all screens that call or text. */
export function CompanyNumbersProvider({ children }: PropsWithChildren) {
  const { user, token } = useAuth();
  const enabled = !!token && personIdOf(user) !== null;
  const { data, isLoading, error, refetch } = useCompanyNumbersQuery(enabled);

  const shared = useMemo(
    () => ({
      numbers: (enabled && data) || [],
      loading: isLoading,
      error: enabled && error ? errorMessage(error, 'Failed to load') : null,
      refetch: () => void refetch(),
    }),
    [data, isLoading, error, refetch, enabled],
  );
  return <CompanyNumbersContext value={shared}>{children}</CompanyNumbersContext>;
}
