export { UserDetailScreen as default } from '@/corvane/people/team/user-detail-screen';
