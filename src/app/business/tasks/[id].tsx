export { TaskDetailScreen as default } from '@/corvane/production/tasks/task-detail-screen';
