/*
 * Tells business screens the type of the active workstation. One request brings the types of the
 * listed workstations into a cache shared by the hook's users, which re-render when it fills.
 */
import { useEffect } from 'react';

import { rowsOf } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';

import { createRunCache } from './run-cache';

type WorkstationRow = { id: number; workstation_type?: string | null };

/**
 * A workstation without a type is stored as undefined, so that `has` still finds it and no new
 * request is made.
 */
const types = createRunCache<number, string | undefined>();

/** The type of the active workstation, "store" or "factory"; undefined until it has loaded. */
export function useWorkstationType(): string | undefined {
  const workstation = useActiveWorkstation();

  useEffect(() => {
    if (workstation === null || types.has(workstation)) return;
    // A failure stores nothing, so a later mount or switch of workstation tries again.
    readTypes().catch(() => undefined);
  }, [workstation]);

  return types.useEntry(workstation);
}

export const useIsFactory = (): boolean => useWorkstationType() === 'factory';

async function readTypes(): Promise<void> {
  const { data: body } = await api.get('admin/workstations/active');
  types.add(rowsOf<WorkstationRow>(body).map((row) => [row.id, row.workstation_type ?? undefined]));
}
