export { OpportunityDetailScreen as default } from '@/corvane/customers/opportunities/detail/opportunity-detail-screen';
