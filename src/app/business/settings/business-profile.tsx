export { BusinessProfileScreen as default } from '@/corvane/people/settings/business-profile-screen';
