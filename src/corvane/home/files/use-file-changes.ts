/*
 * Runs the actions on listed files and folders as jobs and turns their outcome into one banner.
 * Each returned action goes through `change`, which names the job, picks its texts from `WORDS`
 * and sets a banner on success. Failures take another path: they are read from the job state on
 * each render.
 */
import { failureWords } from '@/corvane/kit/data/failure-words';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { BANNER_TIME, useBanner, type Banner } from '@/corvane/records/files/use-banner';

import { fileActions, type ItemId, type ItemKind } from './file-actions';
import type { ManagedFile } from './managed-files';

/**
 * For each action, the banner text on success and then the one on failure. A null in the first
 * place means that success shows no banner.
 */
const WORDS = {
  move: ['Moved.', 'Move failed.'],
  star: ['Updated.', 'Failed to update.'],
  restore: ['Restored.', 'Restore failed.'],
  remove: ['Moved to trash.', 'Delete failed.'],
  destroy: [null, 'Delete failed.'],
  emptyTrash: ['Trash emptied.', 'Failed to empty trash.'],
} as const;
type Deed = keyof typeof WORDS;

const EMPTY_TRASH = {
  title: 'Empty trash?',
  message: 'Everything in it will be deleted for good.',
  action: 'Empty trash',
  destructive: true,
};

type Item = { id: ItemId; name: string };

/** The actions on the files and folders of a list, and the banner that shows their result. */
export function useFileChanges(folder: ItemId | null) {
  const { banner, setBanner } = useBanner();
  const { jobs, failed, run } = useJobs<Deed>(`files in ${folder}`, 'Files', BANNER_TIME);
  // The failed job carries its action as `content`, which leads back to the failure text in
  // `WORDS`.
  const failure: Banner | null = failed && {
    kind: 'err',
    text: failureWords(failed.failure, WORDS[failed.content][1]),
  };

  /** Runs an action as a job. Actions on the same item are queued. */
  const change = async (
    deed: Deed,
    item: string,
    about: string,
    act: () => Promise<unknown>,
    { ask, target }: { ask?: typeof EMPTY_TRASH; target?: number | null } = {},
  ) => {
    const [done, words] = WORDS[deed];
    const how = { content: deed, about, inline: true, turn: item, ask };
    // The job name begins with the item and ends with the target, as in "file 7 move 3". A move to
    // the top level has an empty target. `isChanging` relies on this form: it looks for "file 7 "
    // with the closing space, so that a job of file 71 doesn't count as one of file 7.
    if ((await run(`${item} ${deed} ${target ?? ''}`, act, words, how)) && done) {
      setBanner({ kind: 'ok', text: done });
    }
  };

  return {
    banner: failure ?? banner,
    tell: setBanner,
    /** Whether an action on the item is running. */
    isChanging: (kind: ItemKind, { id }: Item) =>
      jobs.some(({ status, name }) => status === 'running' && name.startsWith(`${kind} ${id} `)),
    move: ({ id, name }: Item, target: number | null) =>
      change('move', `file ${id}`, name, () => fileActions.move(id, target), { target }),
    star: ({ id, name, starred }: ManagedFile) =>
      change('star', `file ${id}`, name, () => fileActions.star(id, !starred)),
    restore: (kind: ItemKind, { id, name }: Item) =>
      change('restore', `${kind} ${id}`, name, () => fileActions.restore(kind, id)),
    remove: (kind: ItemKind, { id, name }: Item) =>
      change('remove', `${kind} ${id}`, name, () => fileActions.remove(kind, id)),
    /** Permanently deletes a file from the trash. */
    destroy: ({ id, name }: Item) =>
      change('destroy', `file ${id}`, name, () => fileActions.destroy(id)),
    emptyTrash: () =>
      change('emptyTrash', 'trash', 'Trash', fileActions.emptyTrash, { ask: EMPTY_TRASH }),
  };
}

export type FileChanges = ReturnType<typeof useFileChanges>;
