export { CareersScreen as default } from '@/corvane/people/careers/careers-screen';
