import { inTurn } from '@/core/api/change-record';
import { Decided } from '@/core/api/make-once';
import { newsRead } from '@/core/api/news';
import { inTime } from '@/core/in-time';
import { getWorkstationId, inSpace } from '@/core/spaces/active-workstation';

import { untilBack } from './absence';

/** Something that a person has set going. It belongs to what it is about, and not to a screen. */
export type Job<Content = unknown> = {
  /** Stays the same when it is tried again, so that the server can tell one from two. */
  id: string;
  /** What is done. At one place, two of a name are one while the first is under way. */
  name: string;
  /** What is to be seen of it, such as the text of a message. */
  content: Content;
  /** The space in which it was begun. */
  space: number | null;
  begun: number;
  status: 'running' | 'done' | 'failed';
  result?: unknown;
  failure?: unknown;
  /** Why it failed, in words. */
  why?: string;
};

type Task<Content> = {
  name: string;
  content: Content;
  act: (job: Job<Content>) => Promise<unknown>;
  whyNot: (failure: unknown) => string;
  /** Says that it failed. `isSeen` tells whether a screen in front shows the place by then. */
  tell: (failure: unknown, isSeen: () => boolean, again: () => void) => void;
  /** It is there when it is done, too, until it is forgotten: a message is listed a moment later. */
  stays?: boolean;
  /** It waits for all of this name that was begun before, as a rule for all at its place. */
  turn?: string;
};

type Place = {
  jobs: Job<any>[];
  listeners: Set<() => void>;
  /** How many screens in front show it. */
  seen: number;
};

/** Shown as done before it is read, it would seem to be undone for a moment. */
const PATIENCE = 10_000;

const NONE: Job<never>[] = [];
const places = new Map<string, Place>();
/** What is under way, by place and name. */
const running = new Map<string, Promise<boolean>>();
/** How to do it again, by the job's id. */
const attempts = new Map<string, () => Promise<boolean>>();
let lastId = 0;

function placeOf(name: string): Place {
  const place = places.get(name) ?? { jobs: NONE, listeners: new Set(), seen: 0 };
  places.set(name, place);
  return place;
}

function change(name: string, how: (jobs: Job[]) => Job[]): void {
  const place = placeOf(name);
  const jobs = how(place.jobs);
  place.jobs = jobs.length ? jobs : NONE;
  place.listeners.forEach((listener) => listener());
}

export const jobsAt = (name: string): Job<any>[] => places.get(name)?.jobs ?? NONE;

export function listenToJobs(name: string, listener: () => void): () => void {
  const place = placeOf(name);
  place.listeners.add(listener);
  return () => {
    place.listeners.delete(listener);
    if (!place.listeners.size && !place.jobs.length) places.delete(name);
  };
}

/** While a screen in front shows the place, it also shows how things there ended. */
export function lookAtJobs(name: string): () => void {
  const place = placeOf(name);
  place.seen += 1;
  return () => void (place.seen -= 1);
}

/** Sets something going. Resolves to whether it was done, once what is on screen shows that. */
export function startJob<Content>(place: string, task: Task<Content>): Promise<boolean> {
  const { name, content, act, whyNot, tell, stays, turn = place } = task;
  const key = `${place} ${name}`;
  const id = `${Date.now()}_${++lastId}`;
  const since = { space: getWorkstationId(), begun: Date.now() };
  const job: Job<Content> = { id, name, content, ...since, status: 'running' };
  const show = (now: Job) =>
    change(place, (jobs) => jobs.map((one) => (one.id === id ? now : one)));

  const attempt = (): Promise<boolean> => {
    const joined = running.get(key);
    if (joined) return joined;
    change(place, (jobs) => {
      // What failed before is over once the same is tried again.
      const others = jobs.filter((one) => one.name !== name || one.status === 'done');
      return jobs.some((one) => one.id === id)
        ? jobs.map((one) => (one.id === id ? job : one))
        : [...others, job];
    });
    const end = inTurn(`jobs at ${turn}`, () => inSpace(job.space, () => act(job))).then(
      async (result) => {
        // Who finds it in what is read again knows it by that.
        show({ ...job, result });
        await newsRead(PATIENCE);
        running.delete(key);
        if (stays) show({ ...job, status: 'done', result });
        else forgetJob(place, id);
        return true;
      },
      async (failure) => {
        running.delete(key);
        if (failure instanceof Decided) {
          forgetJob(place, id);
          return false;
        }
        show({ ...job, status: 'failed', failure, why: whyNot(failure) });
        await untilBack();
        tell(
          failure,
          () => placeOf(place).seen > 0,
          () => void attempt(),
        );
        return false;
      },
    );
    running.set(key, end);
    return underWay(end);
  };
  attempts.set(id, attempt);
  return attempt();
}

/** Tries again what failed, in its place. */
export const repeatJob = async (id: string): Promise<boolean> =>
  (await attempts.get(id)?.()) ?? false;

/** Takes away what was done, or what failed and is given up. */
export function forgetJob(place: string, id: string): void {
  attempts.delete(id);
  change(place, (jobs) => jobs.filter((one) => one.id !== id));
}

const all = new Set<Promise<unknown>>();

/** For what is sent in another way, as by a form: who signs out waits for it, too. */
export function underWay<Result>(sending: Promise<Result>): Promise<Result> {
  const ended = sending.catch(() => undefined);
  all.add(ended);
  void ended.then(() => all.delete(ended));
  return sending;
}

/** In milliseconds. */
const TIME_TO_READ = 1000;

/** For who leaves before they can have read why something failed, also when they sign out. */
export const onceRead = (tellWhoLeft: () => unknown): void =>
  void underWay(new Promise((resolve) => setTimeout(resolve, TIME_TO_READ)).then(tellWhoLeft));

/** Resolves to true once nothing is under way any more, and to false when the time is up. */
export function allEnded(limit: number): Promise<boolean> {
  const end = async () => {
    // What ends may begin something else.
    while (all.size) await Promise.all(all);
    return true;
  };
  return inTime(limit, end(), false);
}
