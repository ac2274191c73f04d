export { ProspectingDetailScreen as default } from '@/corvane/customers/prospecting/profile/prospecting-detail-screen';
