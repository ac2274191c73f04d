export { RoleDetailScreen as default } from '@/corvane/people/roles/role-detail-screen';
