import { createContext, use, useMemo, type PropsWithChildren } from 'react';

import { personIdOf } from '@/core/session/person';
import { listOf } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useAuth } from '@/corvane/kit/session/use-auth';

/** One of the firm's own telephone numbers. */
export type CompanyNumber = {
  id: number;
  phone_number: string;
  friendly_name?: string | null;
  /** Nobody's number is everybody's. */
  assigned_person_id?: number | string | null;
};

type CompanyNumbers = {
  numbers: CompanyNumber[];
  /** During the first load only. */
  loading: boolean;
  error: string | null;
  refetch: (silent?: boolean) => void;
};

const CompanyNumbersContext = createContext<CompanyNumbers | null>(null);

/** Null outside the provider. */
export const useCompanyNumbers = (): CompanyNumbers | null => use(CompanyNumbersContext);

/** The numbers as they are dialled. The same list again, as long as they are the same. */
export function useCompanyPhones(): string[] {
  const numbers = useCompanyNumbers()?.numbers;
  return useMemo(() => numbers?.map(({ phone_number }) => phone_number) ?? [], [numbers]);
}

/** Reads the firm's numbers once for all screens that call or text. */
export function CompanyNumbersProvider({ children }: PropsWithChildren) {
  const { user, token } = useAuth();
  const enabled = !!token && personIdOf(user) !== null;
  const { data, loading, error, refetch } = useQuery(
    enabled ? 'admin/twilio/company-numbers' : null,
    undefined,
    listOf<CompanyNumber>,
  );

  const shared = useMemo(
    () => ({
      numbers: data ?? [],
      loading: enabled && loading,
      error: enabled ? error : null,
      refetch,
    }),
    [data, loading, error, refetch, enabled],
  );
  return <CompanyNumbersContext value={shared}>{children}</CompanyNumbersContext>;
}
