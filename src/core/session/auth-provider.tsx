import { createContext, use, useEffect, useRef, useState, type PropsWithChildren } from 'react';

import { api, holdRequests, setUnauthorizedHandler } from '@/core/api/client';
import { setPerson } from '@/core/api/make-once';
import {
  clearToken,
  getLastPerson,
  getToken,
  setLastPerson,
  setToken as storeToken,
} from '@/core/api/storage';
import { forgetFiles } from '@/core/device/cache-files';
import { askToConfirm } from '@/core/device/dialogs';
import { startAnew } from '@/core/device/fresh-start';
import { push } from '@/core/device/push';
import { beginAbsence, endAbsence } from '@/core/jobs/absence';
import { queryClient } from '@/core/query/query-client';
import { setWorkstationId } from '@/core/spaces/active-workstation';

import { endAll, FAREWELL_MS, finishAll, forgetTraces, sessionEnded } from './farewell';
import { profileFromResponse, readProfile } from './profile-answer';
import type { SignedInUser } from './types';
import { useRecognition } from './use-recognition';

export type Session = {
  user: SignedInUser | null;
  token: string | null;
  isLoading: boolean;
  /**
   * True if there is a token but the user's profile couldn't be fetched yet. The app keeps
   * retrying.
   */
  isUnknown: boolean;
  /** Retries the profile request now. */
  recognise: () => Promise<void>;
  /** True during a sign-out or a change of user, which can take seconds on a slow connection. */
  isLeaving: boolean;
  signIn: (email: string, password: string) => Promise<void>;
  /**
   * Signs the user out after waiting for pending requests. If one of them fails, the dialog
   * `question` lets the user stay signed in and fix the problem.
   */
  signOut: (question?: Parameters<typeof askToConfirm>[0]) => Promise<void>;
  acceptFacebookSession: (token: string) => Promise<void>;
};

const NO_SESSION = 'El servidor no devolvió una sesión válida.';

const SessionContext = createContext<Session | null>(null);

export function useAuth(): Session {
  const session = use(SessionContext);
  if (!session) throw new Error('useAuth debe usarse dentro de <AuthProvider>');
  return session;
}

/**
 * Token and user are one state: a screen that saw only one of them cleared would still send
 * requests.
 */
type Who = Pick<Session, 'token' | 'user'>;
const NOBODY: Who = { token: null, user: null };

export function AuthProvider({ children }: PropsWithChildren) {
  const [who, setWho] = useState(NOBODY);
  const [isLoading, setIsLoading] = useState(true);
  const [isLeaving, setIsLeaving] = useState(false);
  const { token, user } = who;

  useEffect(() => {
    setUnauthorizedHandler(() => void forgetSession(setWho));
    const restore = async () => {
      const stored = await getToken();
      if (!stored) return;
      setWho({ token: stored, user: null });
      setWho({ token: stored, user: await readProfile() });
    };
    // A failed profile request doesn't end the session: the token may be valid and the connection
    // down.
    restore()
      .catch(() => undefined)
      .finally(() => setIsLoading(false));
  }, []);

  useEffect(() => {
    setPerson(user?.id);
    if (user?.id) void setLastPerson(user.id);
  }, [user?.id]);

  useEffect(() => {
    if (token) endAbsence();
    // Drop what screens fetched while unmounting, so that the next user doesn't see it.
    else queryClient.removeQueries();
  }, [token]);

  const isUnknown = !isLoading && !!token && !user;
  const recognise = useRecognition(isUnknown, (known) => setWho({ token, user: known }));

  const makeWayFor = async (next: SignedInUser | null, newToken: string) => {
    const last = await getLastPerson();
    if (last === null || last === String(next?.id)) return;
    setIsLeaving(true);
    await forgetLastPerson(newToken);
    setIsLeaving(false);
  };

  const signIn: Session['signIn'] = async (email, password) => {
    const { data } = await api.post('/login', { email, password, from: 'app' });
    const newToken = data?.access_token;
    if (!newToken) throw new Error(NO_SESSION);
    const next = profileFromResponse(data);
    await makeWayFor(next, newToken);
    await storeToken(newToken);
    setWho({ token: newToken, user: next });
  };

  const acceptFacebookSession: Session['acceptFacebookSession'] = async (newToken) => {
    if (!newToken) throw new Error(NO_SESSION);
    await storeToken(newToken);
    try {
      const next = await readProfile();
      await makeWayFor(next, newToken);
      setWho({ token: newToken, user: next });
    } catch (failure) {
      await forgetSession(setWho);
      throw failure;
    }
  };

  // A second tap joins the running sign-out. A separate one could finish late and end the next
  // session.
  const leaving = useRef<Promise<void>>(undefined);
  const signOut: Session['signOut'] = (question) => {
    const leave = async () => {
      if ((await finishAll()) && question && !(await askToConfirm(question))) return;
      await endAll();
      await api.post('/logout', undefined, { timeout: FAREWELL_MS }).catch(() => undefined);
      await forgetSession(setWho);
      await forgetTraces();
      await startAnew();
    };
    setIsLeaving(true);
    const ending =
      leaving.current ??
      leave().finally(() => {
        leaving.current = undefined;
        setIsLeaving(false);
      });
    leaving.current = ending;
    return ending;
  };

  const session: Session = {
    ...who,
    isLoading,
    isUnknown,
    recognise,
    isLeaving,
    signIn,
    signOut,
    acceptFacebookSession,
  };
  return <SessionContext value={session}>{children}</SessionContext>;
}

/** Clears the session on the phone, without telling the server. */
async function forgetSession(show: (who: Who) => void): Promise<void> {
  beginAbsence();
  await queryClient.cancelQueries();
  queryClient.clear();
  await clearToken();
  // Not awaited: the push service can be slow on a bad connection.
  void push?.giveUpAddress();
  await forgetFiles().catch(() => undefined);
  const forgotten = setWorkstationId(null);
  show(NOBODY);
  sessionEnded();
  await forgotten;
}

/**
 * Clears the previous user's data and restarts the app. Requests are held meanwhile, so that none
 * of the previous user's goes out with the new token.
 */
async function forgetLastPerson(newToken: string): Promise<void> {
  const release = holdRequests();
  await forgetTraces();
  await storeToken(newToken);
  await startAnew();
  release();
}
