export { OpportunitiesScreen as default } from '@/corvane/customers/opportunities/board/opportunities-screen';
