import {
  createContext,
  use,
  useCallback,
  useEffect,
  useMemo,
  useRef,
  useState,
  type PropsWithChildren,
} from 'react';

import { isRecord } from '@/core/api/answers';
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
import type { SignedInUser } from './types';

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

/** Between two tries to learn whose session it is. */
const PROFILE_RETRY_MS = 5_000;
const NO_SESSION = 'El servidor no devolvió una sesión válida.';

const SessionContext = createContext<Session | null>(null);

export function useAuth(): Session {
  const session = use(SessionContext);
  if (!session) throw new Error('useAuth debe usarse dentro de <AuthProvider>');
  return session;
}

/** The user record of an answer, wherever the server put it. A name that is no text is none. */
export function profileFromResponse(body: any): SignedInUser | null {
  const user = [body?.userData, body?.data, body].find(isRecord) as SignedInUser | undefined;
  if (!user) return null;
  return typeof (user.name ?? '') === 'string' ? user : { ...user, name: undefined };
}

export function AuthProvider({ children }: PropsWithChildren) {
  const [user, setUser] = useState<SignedInUser | null>(null);
  const [token, setToken] = useState<string | null>(null);
  const [isLoading, setIsLoading] = useState(true);
  const [isLeaving, setIsLeaving] = useState(false);

  const signOutLocally = useCallback(async () => {
    beginAbsence();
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
  }, []);

  useEffect(() => {
    setUnauthorizedHandler(() => void signOutLocally());
    const restore = async () => {
      const stored = await getToken();
      setToken(stored);
      if (!stored) return;
      const { data } = await api.get('/user-profile');
      setUser(profileFromResponse(data));
    };
    // Without a profile the session stays: the token may be good and the connection bad.
    restore()
      .catch(() => undefined)
      .finally(() => setIsLoading(false));
  }, [signOutLocally]);

  useEffect(() => {
    setPerson(user?.id);
    if (user?.id) void setLastPerson(user.id);
  }, [user?.id]);

  /** Leaves nothing of who was here before to who comes now, nor lets it go out under their name. */
  const makeWayFor = useCallback(async (next: SignedInUser | null, newToken: string) => {
    const last = await getLastPerson();
    if (last === null || last === String(next?.id)) return;
    setIsLeaving(true);
    const release = holdRequests();
    await forgetTraces();
    await storeToken(newToken);
    await startAnew();
    release();
    setIsLeaving(false);
  }, []);

  // After a start on a bad line nobody knows who is there, and most screens wait for just that.
  const isUnknown = !isLoading && !!token && !user;
  const ask = useRef<() => Promise<void>>(undefined);
  useEffect(() => {
    if (!isUnknown) return;
    const stop = new AbortController();
    let asking: Promise<void> | undefined;
    const read = async () => {
      const answer = await api.get('/user-profile', { signal: stop.signal }).catch(() => null);
      asking = undefined;
      if (answer && !stop.signal.aborted) setUser(profileFromResponse(answer.data));
    };
    ask.current = () => {
      asking = asking ?? read();
      return asking;
    };
    const timer = setInterval(ask.current, PROFILE_RETRY_MS);
    return () => {
      clearInterval(timer);
      stop.abort();
    };
  }, [isUnknown]);

  const recognise = useCallback(async () => ask.current?.(), []);

  useEffect(() => {
    if (token) endAbsence();
    // What a screen still asked for on its way out is not for the next person.
    else queryClient.removeQueries();
  }, [token]);

  const signIn = useCallback(
    async (email: string, password: string) => {
      const { data } = await api.post('/login', { email, password, from: 'app' });
      if (!data?.access_token) throw new Error(NO_SESSION);
      const next = profileFromResponse(data);
      await makeWayFor(next, data.access_token);
      await storeToken(data.access_token);
      setToken(data.access_token);
      setUser(next);
    },
    [makeWayFor],
  );

  const acceptFacebookSession = useCallback(
    async (accessToken: string) => {
      if (!accessToken) throw new Error(NO_SESSION);
      await storeToken(accessToken);
      try {
        const { data } = await api.get('/user-profile');
        const next = profileFromResponse(data);
        await makeWayFor(next, accessToken);
        setUser(next);
        setToken(accessToken);
      } catch (failure) {
        await signOutLocally();
        throw failure;
      }
    },
    [signOutLocally, makeWayFor],
  );

  // A second press joins the first: ending later, it would end the next person's session.
  const leaving = useRef<Promise<void>>(undefined);
  const signOut = useCallback<Session['signOut']>(
    (question) => {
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
    },
    [signOutLocally],
  );

  const session = useMemo(
    () => ({
      user,
      token,
      isLoading,
      isUnknown,
      recognise,
      isLeaving,
      signIn,
      signOut,
      acceptFacebookSession,
    }),
    [
      user,
      token,
      isLoading,
      isUnknown,
      recognise,
      isLeaving,
      signIn,
      signOut,
      acceptFacebookSession,
    ],
  );
  return <SessionContext value={session}>{children}</SessionContext>;
}
