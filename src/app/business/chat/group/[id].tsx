export { GroupProfileScreen as default } from '@/corvane/chat/group-profile-screen';
