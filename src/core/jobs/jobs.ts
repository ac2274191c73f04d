import { inTurn } from '@/core/api/in-turn';
import { Decided } from '@/core/api/make-once';
import { newsRead } from '@/core/api/news';
import { getWorkstationId, inSpace } from '@/core/spaces/active-workstation';

import { untilBack } from './absence';
import { underWay } from './under-way';

/*
 * Runs actions that outlive the screen that started them, such as an upload or a status change.
 *
 * The server has no versions and no idempotency keys for these records: a double tap would act
 * twice, and overlapping requests could undo each other. The user may also leave before a failure
 * shows. So jobs are stored here by "place" (their subject, such as `work order 12`), and
 * `startJob`:
 *
 * 1. joins a running job of the same name, instead of starting a duplicate,
 * 2. queues the job behind the others of its place, and runs it in the space where it was started,
 * 3. on success, waits for the refetch and then removes the job,
 * 4. on failure, keeps the job for a retry and has the user told, on whichever screen they are.
 *
 * Screens use this store through `useJobs`.
 */

/** An action that the user started, and its current state. */
export type Job<Content = unknown> = {
  /**
   * Stays the same across retries, so it can serve as a client token where the server takes one.
   */
  id: string;
  /** The action, such as `delete`. A place runs only one job of a name at a time. */
  name: string;
  /** Data to display for the job, such as the text of a message. */
  content: Content;
  /** The workstation that was active when the job started. */
  space: number | null;
  begun: number;
  status: 'running' | 'done' | 'failed';
  result?: unknown;
  failure?: unknown;
  /** The error message to show if the job has failed. */
  why?: string;
};

type Task<Content> = {
  name: string;
  content: Content;
  act: (job: Job<Content>) => Promise<unknown>;
  whyNot: (failure: unknown) => string;
  /**
   * Reports a failure. `isSeen` returns whether a focused screen shows the job's place; `again`
   * retries.
   */
  tell: (failure: unknown, isSeen: () => boolean, again: () => void) => void;
  /**
   * Keeps the finished job until `forgetJob`: a sent message, for example, is only listed a moment
   * later.
   */
  stays?: boolean;
  /** The name of the queue that the job waits in. Defaults to its place. */
  turn?: string;
};

type Place = {
  jobs: Job<any>[];
  listeners: Set<() => void>;
  /** How many focused screens show this place. */
  seen: number;
};

/**
 * How long a job stays running to wait for its refetch, in ms. Ending earlier would flash the old
 * data.
 */
const PATIENCE = 10_000;

const NONE: Job<never>[] = [];
const places = new Map<string, Place>();
/** The promises of the running jobs, keyed by the job's subject and name. */
const running = new Map<string, Promise<boolean>>();
/** The functions that start or retry the running and failed jobs, keyed by job id. */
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

/** Marks a place as shown by a focused screen, until the returned function is called. */
export function lookAtJobs(name: string): () => void {
  const place = placeOf(name);
  place.seen += 1;
  return () => void (place.seen -= 1);
}

/**
 * Starts a job. Resolves to true after it succeeded and the screen has refetched, otherwise to
 * false.
 */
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
    attempts.set(id, attempt);
    change(place, (jobs) => {
      // A new attempt replaces the failed job of the same name.
      const others = jobs.filter((one) => one.name !== name || one.status === 'done');
      return jobs.some((one) => one.id === id)
        ? jobs.map((one) => (one.id === id ? job : one))
        : [...others, job];
    });
    const end = inTurn(`jobs at ${turn}`, () => inSpace(job.space, () => act(job))).then(
      async (result) => {
        // Publish the result now, so that a screen can match the job to the refetched record.
        show({ ...job, result });
        await newsRead(PATIENCE);
        running.delete(key);
        if (stays) show({ ...job, status: 'done', result });
        else forgetJob(place, id);
        return true;
      },
      async (failure) => {
        running.delete(key);
        if (failure instanceof Decided && failure.isStored) {
          forgetJob(place, id);
          return false;
        }
        show({ ...job, status: 'failed', failure, why: whyNot(failure) });
        // The user dismissed the question about a duplicate themselves: no alert.
        if (failure instanceof Decided) return false;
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
  return attempt();
}

/** Retries a failed job. */
export const repeatJob = async (id: string): Promise<boolean> =>
  (await attempts.get(id)?.()) ?? false;

/** Removes a finished job, or a failed one that the user has given up. */
export function forgetJob(place: string, id: string): void {
  attempts.delete(id);
  change(place, (jobs) => jobs.filter((one) => one.id !== id));
}
