import { isRecord } from '@/core/api/answers';
import { useRouteId } from '@/core/navigation/route-params';
import { useQuery } from '@/corvane/kit/data/use-query';
import { NotFound } from '@/corvane/kit/ui/not-found';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { taskPath } from '@/corvane/records/tasks/api';
import type { Task } from '@/corvane/records/tasks/task';

import { TaskDetail } from './task-detail';
import { TaskMenu } from './task-menu';
import { useTaskActions } from './use-task-actions';

const MISSING = 'Task not found';

export function TaskDetailScreen() {
  const id = useRouteId();
  if (!id) return <NotFound title="Task" message={MISSING} fallbackHref="/tasks" />;
  return <TaskOf key={id} id={id} />;
}

function TaskOf({ id }: { id: number }) {
  const query = useQuery(taskPath(id), undefined, taskIn);
  const reread = () => {
    query.refetch();
  };
  const actions = useTaskActions(id, { reread });
  // What was done to it shows only once it is read again: until then it could be done twice.
  const rests = actions.rests || query.refreshing;

  return (
    <Screen>
      <ScreenHeader
        title="Task"
        fallbackHref="/tasks"
        right={
          query.data && (
            <TaskMenu task={query.data} rests={rests} onSaved={reread} onDelete={actions.remove} />
          )
        }
      />
      <RecordView query={query} loading="Loading task…" missing={MISSING}>
        {(task) => <TaskDetail task={task} actions={actions} rests={rests} />}
      </RecordView>
    </Screen>
  );
}

function taskIn(body: unknown): Task | null {
  const { data, task } = isRecord(body) ? body : {};
  return ([data, task].find(isRecord) as Task | undefined) ?? null;
}
