export { TimeTrackingScreen as default } from '@/corvane/people/time-tracking/time-tracking-screen';
