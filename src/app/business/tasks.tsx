export { TasksScreen as default } from '@/corvane/tasks/tasks-screen';
