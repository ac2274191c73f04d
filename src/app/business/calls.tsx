export { CallsScreen as default } from '@/corvane/calls/calls-screen';
