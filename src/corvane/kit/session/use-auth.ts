// eslint-disable-next-line no-restricted-imports -- what the business area has of its own stands on it
import { useAuth as useSession, type Session } from '@/core/session/auth-provider';

/** The session as business screens read it. This app never acts in another person's name. */
export function useAuth(): Session & { impersonating: boolean } {
  return { ...useSession(), impersonating: false };
}
