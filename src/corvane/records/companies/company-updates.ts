import { useEffect, useEffectEvent } from 'react';

import { api } from '@/core/api/client';
import { path } from '@/core/api/path';

import type { Company, CompanyLocation } from './company';

const listeners = new Set<() => void>();

/** Says that a company, or one of its places, is no longer as the screens have read it. */
export const tellCompanyUpdate = (): void => listeners.forEach((listener) => listener());

/** Reads again what a screen shows of companies, once one was changed here. */
export function useCompanyUpdates(reload: () => void): void {
  const run = useEffectEvent(reload);
  useEffect(() => {
    const listener = () => run();
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }, []);
}

type Sent<Row> = Partial<Row> & { workstation_id: number | null };

/** What isn't sent stays as it is. */
export async function updateCompany(id: number, fields: Sent<Company>): Promise<void> {
  await api.put(path`admin/company/${id}`, fields);
  tellCompanyUpdate();
}

export async function updateLocation(id: number, fields: Sent<CompanyLocation>): Promise<void> {
  await api.put(path`admin/company-location/${id}`, fields);
  tellCompanyUpdate();
}
