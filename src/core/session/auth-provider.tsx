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
  /** Somebody is signed in, but the line was too bad to learn who. It is asked again and again. */
  isUnknown: boolean;
  /** Asks at once who it is. */
  recognise: () => Promise<void>;
  /** The session ends, or gives way to somebody else's, which takes some seconds on a bad line. */
  isLeaving: boolean;
  signIn: (email: string, password: string) => Promise<void>;
  /** Where something failed on the way, `question` lets the person stay and put it right. */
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

/** Token and person change in one go: a screen that saw only one of them gone would still ask for things. */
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
    // Without a profile the session stays: the token may be good and the connection bad.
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
    // What a screen still asked for on its way out is not for the next person.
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

  // A second press joins the first: ending later, it would end the next person's session.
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

/** Ends a session on the phone, whatever the server knows of it. */
async function forgetSession(show: (who: Who) => void): Promise<void> {
  beginAbsence();
  await queryClient.cancelQueries();
  queryClient.clear();
  await clearToken();
  // On a bad line the push service takes its time, and nobody has to wait for it.
  void push?.giveUpAddress();
  await forgetFiles().catch(() => undefined);
  const forgotten = setWorkstationId(null);
  show(NOBODY);
  sessionEnded();
  await forgotten;
}

/** Leaves nothing of who was here before to who comes now, nor lets it go out under their name. */
async function forgetLastPerson(newToken: string): Promise<void> {
  const release = holdRequests();
  await forgetTraces();
  await storeToken(newToken);
  await startAnew();
  release();
}
