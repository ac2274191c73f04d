import {
  createContext,
  use,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
  type PropsWithChildren,
} from 'react';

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
import { queryClient } from '@/core/query/query-client';
import { setWorkstationId } from '@/core/spaces/active-workstation';

import { endAll, FAREWELL_MS, finishAll, forgetTraces, sessionEnded } from './farewell';
import { profileFromResponse, readProfile } from './profile';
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

export function AuthProvider({ children }: PropsWithChildren) {
  const [user, setUser] = useState<SignedInUser | null>(null);
  const [token, setToken] = useState<string | null>(null);
  const [isLoading, setIsLoading] = useState(true);
  const [isLeaving, setIsLeaving] = useState(false);
  const isUnknown = !isLoading && !!token && !user;
  const recognise = useRecognition(isUnknown, setUser);

  const signOutLocally = async () => {
    await queryClient.cancelQueries();
    queryClient.clear();
    await clearToken();
    // On a bad line the push service takes its time, and nobody has to wait for it.
    void push?.giveUpAddress();
    await forgetFiles().catch(() => undefined);
    // In one go: a screen that saw only the space gone would still ask for things, without a token.
    const forgotten = setWorkstationId(null);
    setToken(null);
    setUser(null);
    sessionEnded();
    await forgotten;
  };

  const onRefused = useEffectEvent(signOutLocally);
  useEffect(() => {
    setUnauthorizedHandler(() => void onRefused());
    const restore = async () => {
      const stored = await getToken();
      setToken(stored);
      if (stored) setUser(await readProfile());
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
    // What a screen still asked for on its way out is not for the next person.
    if (!token) queryClient.removeQueries();
  }, [token]);

  /** Leaves nothing of who was here before to who comes now, nor lets it go out under their name. */
  const makeWayFor = async (next: SignedInUser | null, newToken: string) => {
    const last = await getLastPerson();
    if (last === null || last === String(next?.id)) return;
    setIsLeaving(true);
    const release = holdRequests();
    await forgetTraces();
    await storeToken(newToken);
    await startAnew();
    release();
    setIsLeaving(false);
  };

  const signIn = async (email: string, password: string) => {
    const { data } = await api.post('/login', { email, password, from: 'app' });
    if (!data?.access_token) throw new Error(NO_SESSION);
    const next = profileFromResponse(data);
    await makeWayFor(next, data.access_token);
    await storeToken(data.access_token);
    setToken(data.access_token);
    setUser(next);
  };

  const acceptFacebookSession = async (accessToken: string) => {
    if (!accessToken) throw new Error(NO_SESSION);
    await storeToken(accessToken);
    try {
      const next = await readProfile();
      await makeWayFor(next, accessToken);
      setUser(next);
      setToken(accessToken);
    } catch (failure) {
      await signOutLocally();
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
      await signOutLocally();
      await forgetTraces();
      await startAnew();
    };
    setIsLeaving(true);
    if (!leaving.current) {
      leaving.current = leave().finally(() => {
        leaving.current = undefined;
        setIsLeaving(false);
      });
    }
    return leaving.current;
  };

  const session = {
    user,
    token,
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
