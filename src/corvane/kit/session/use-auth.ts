// eslint-disable-next-line no-restricted-imports -- this hook wraps it for the business area
import { useAuth as useSession, type Session } from '@/core/session/auth-provider';

/**
 * The session, for business screens. `impersonating` is always false, since the app can't sign in
 * as another user.
 */
export function useAuth(): Session & { impersonating: boolean } {
  return { ...useSession(), impersonating: false };
}
