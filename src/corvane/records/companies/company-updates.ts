/*
 * Saves changed fields of a company or a location by id. A failed request rejects to the caller.
 */
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';

import type { Company, CompanyLocation } from './company';

/**
 * The workstation id must be given, though it may be null.
 */
type Sent<Row> = Partial<Row> & { workstation_id: number | null };

/** What isn't sent stays as it is. */
export async function updateCompany(id: number, fields: Sent<Company>): Promise<void> {
  await api.put(path`admin/company/${id}`, fields);
}

export async function updateLocation(id: number, fields: Sent<CompanyLocation>): Promise<void> {
  await api.put(path`admin/company-location/${id}`, fields);
}
