export { WorkstationDetailScreen as default } from '@/corvane/production/workstations/workstation-detail-screen';
