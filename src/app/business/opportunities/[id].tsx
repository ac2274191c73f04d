export { OpportunityDetailScreen as default } from '@/corvane/customers/deals/detail/opportunity-detail-screen';
