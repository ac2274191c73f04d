export { MyProfileScreen as default } from '@/corvane/people/settings/my-profile-screen';
