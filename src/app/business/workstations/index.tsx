export { WorkstationsScreen as default } from '@/corvane/production/workstations/workstations-screen';
