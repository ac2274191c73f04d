import { useEffect } from 'react';

import { rowsOf } from '@/core/api/answers';
import { api } from '@/core/api/client';

import { useIsSuperAdmin, useRoleId } from './roles';
import { createRunCache } from './run-cache';

type RolePermissionRow = { module?: string | { slug?: string } | null; r?: unknown };

const readableModules = createRunCache<number, Set<string>>();

/** Which modules the user may see. The server decides what they may do there. */
export function useModulePermissions() {
  const role = useRoleId();
  const superAdmin = useIsSuperAdmin();
  const readable = readableModules.useEntry(role);

  useEffect(() => {
    if (role === null || superAdmin || readableModules.has(role)) return;
    // While the rights aren't known, nothing is hidden.
    readModulesOf(role).catch(() => undefined);
  }, [role, superAdmin]);

  return {
    ready: superAdmin || !!readable,
    superAdmin,
    canView: (slug?: string | null) => !slug || superAdmin || !readable || readable.has(slug),
  };
}

async function readModulesOf(role: number): Promise<void> {
  const { data: body } = await api.get('admin/roles/role-permissions', {
    params: { role_id: role },
  });
  readableModules.add([[role, readableSlugs(rowsOf(body))]]);
}

export function readableSlugs(rows: RolePermissionRow[]): Set<string> {
  const slugs = rows
    .filter((row) => Number(row.r) === 1)
    .map(({ module }) => (typeof module === 'string' ? module : module?.slug));
  return new Set(slugs.filter((slug) => !!slug).map(String));
}
