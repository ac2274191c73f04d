export { WorkScreen as default } from '@/corvane/production/work/work-screen';
