export { TasksScreen as default } from '@/corvane/production/tasks/tasks-screen';
