export { UsersScreen as default } from '@/corvane/people/team/users-screen';
