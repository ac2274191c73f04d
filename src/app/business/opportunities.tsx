export { OpportunitiesScreen as default } from '@/corvane/deals/opportunities-screen';
