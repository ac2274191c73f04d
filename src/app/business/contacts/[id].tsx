export { ContactProfileScreen as default } from '@/corvane/customers/contacts/contact-profile-screen';
