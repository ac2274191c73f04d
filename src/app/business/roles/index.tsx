export { RolesScreen as default } from '@/corvane/people/roles/roles-screen';
