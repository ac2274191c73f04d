/*
 * Shows the task whose id is in the route. The outer component deals with a missing id, so that
 * the inner one can call its hooks with a real number. The inner one loads the task and shares one
 * set of actions between the menu, which deletes, and the details, which complete.
 */
import { useRouteId } from '@/core/navigation/route-params';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useGoBackFromHere } from '@/corvane/kit/navigation/use-go-back';
import { NotFound } from '@/corvane/kit/ui/not-found';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { selectTask, taskPath } from '@/corvane/records/tasks/api';

import { TaskDetail } from './task-detail';
import { TaskMenu } from './task-menu';
import { useTaskActions } from './use-task-actions';

const MISSING = 'Task not found';

export function TaskDetailScreen() {
  const id = useRouteId();
  if (!id) return <NotFound title="Task" message={MISSING} fallbackHref="/tasks" />;
  // The key remounts everything for another id, so no state of the previous task carries over.
  return <TaskOf key={id} id={id} />;
}

function TaskOf({ id }: { id: number }) {
  const query = useQuery(taskPath(id), undefined, selectTask);
  // The actions work before the task has loaded, since the spread then adds nothing and the route
  // supplies the id.
  const { remove, ...actions } = useTaskActions({ ...query.data, id });
  const leave = useGoBackFromHere('/tasks');
  const question = { title: 'Delete this task?', message: 'This cannot be undone.' };
  return (
    <Screen>
      <ScreenHeader
        title="Task"
        fallbackHref="/tasks"
        right={
          query.data && (
            <TaskMenu
              task={query.data}
              rests={actions.busy}
              onDelete={() => void remove(question, leave)}
            />
          )
        }
      />
      <RecordView query={query} loading="Loading task…" missing={MISSING}>
        {(task) => <TaskDetail task={task} actions={actions} />}
      </RecordView>
    </Screen>
  );
}
