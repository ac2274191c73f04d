export { OpportunitiesScreen as default } from '@/corvane/customers/deals/opportunities-screen';
