export { ProspectingScreen as default } from '@/corvane/customers/prospecting/prospecting-screen';
