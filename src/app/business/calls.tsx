export { CallsScreen as default } from '@/corvane/conversations/calls/calls-screen';
