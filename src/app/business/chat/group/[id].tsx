export { GroupProfileScreen as default } from '@/corvane/conversations/team-chats/group-profile-screen';
