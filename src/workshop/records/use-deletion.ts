import { useJobs } from '@/core/ui/use-jobs';

export type Deletion = ReturnType<typeof useDeletion>;

/**
 * Deletes records of one kind, after a confirmation. `question` is the title of that dialog, such
 * as "Borrar cliente".
 */
export function useDeletion(question: string, action = 'Borrar') {
  const { jobs, run } = useJobs<number>(question, question);
  return {
    isUnderWay: (id: number) => jobs.some((job) => job.content === id && job.status === 'running'),
    /** Asks for confirmation, then deletes. Resolves to whether the record was deleted. */
    ask: (id: number, name: string, remove: () => Promise<unknown>): Promise<boolean> =>
      run(`${id}`, remove, `No se pudo ${action.toLowerCase()}. Intenta de nuevo.`, {
        ask: { title: question, message: name, action, cancel: 'Cancelar', destructive: true },
        about: name,
        content: id,
        turn: `${question} ${id}`,
        whyNot: '',
      }),
  };
}
