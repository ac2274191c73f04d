export { OpportunitiesScreen as default } from '@/corvane/customers/deals/board/opportunities-screen';
