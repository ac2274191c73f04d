import type { SignedInUser } from '@/core/session/types';

/** What a member is called. Some first names already come with the last name at their end. */
export function nombreDe(user: SignedInUser | null): string {
  const nombre = String(user?.person?.name ?? user?.name ?? '').trim();
  const apellido = String(user?.person?.lastname ?? user?.lastname ?? '').trim();
  const completo = nombre.toLowerCase().endsWith(apellido.toLowerCase())
    ? nombre
    : `${nombre} ${apellido}`.trim();
  return completo || 'Sin nombre';
}
