import { rowsOf } from '@/core/api/answers';
import { api } from '@/core/api/client';
// eslint-disable-next-line no-restricted-imports -- the business area's own cache is cleared on each switch of workstation
import { queryClient } from '@/core/query/query-client';
import { useQuery } from '@/core/query/use-query';

import { useIsSuperAdmin, useRoleId } from './roles';

type RolePermissionRow = { module?: string | { slug?: string } | null; r?: unknown };

/** Which modules the user may see. The server decides what they may do there. */
export function useModulePermissions() {
  const role = useRoleId();
  const superAdmin = useIsSuperAdmin();
  const { data: readable } = useQuery(
    {
      queryKey: ['readable modules', role],
      queryFn: () => readModulesOf(role!),
      enabled: role !== null && !superAdmin,
      gcTime: Infinity,
      meta: { news: 'later' },
    },
    queryClient,
  );
  return {
    ready: superAdmin || !!readable,
    superAdmin,
    // Every module is visible until the permissions have loaded.
    canView: (slug?: string | null) => !slug || superAdmin || !readable || readable.has(slug),
  };
}

async function readModulesOf(role: number): Promise<Set<string>> {
  const params = { role_id: role };
  return readableSlugs(rowsOf((await api.get('admin/roles/role-permissions', { params })).data));
}

export function readableSlugs(rows: RolePermissionRow[]): Set<string> {
  const slugs = rows
    .filter((row) => Number(row.r) === 1)
    .map(({ module }) => (typeof module === 'string' ? module : module?.slug));
  return new Set(slugs.filter((slug) => !!slug).map(String));
}
