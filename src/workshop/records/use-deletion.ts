import { askToConfirm } from '@/core/device/dialogs';
import { useJobs } from '@/core/ui/use-jobs';

export type Deletion = ReturnType<typeof useDeletion>;

/** Deletes records of one kind once their owner has said yes to the question, such as "Borrar cliente". */
export function useDeletion(question: string, action = 'Borrar') {
  const { jobs, run } = useJobs<number>(question, question);
  return {
    isUnderWay: (id: number) => jobs.some((job) => job.content === id && job.status === 'running'),
    /** Resolves to whether it is gone. */
    ask: async (id: number, name: string, remove: () => Promise<unknown>): Promise<boolean> => {
      let sure = false;
      const act = async () => {
        const asked = { title: question, message: name, action, cancel: 'Cancelar' };
        sure = sure || (await askToConfirm({ ...asked, destructive: true }));
        if (sure) await remove();
      };
      const failed = `No se pudo ${action.toLowerCase()}. Intenta de nuevo.`;
      const how = { about: name, content: id, turn: `${question} ${id}`, whyNot: '' };
      return (await run(`${id}`, act, failed, how)) && sure;
    },
  };
}
