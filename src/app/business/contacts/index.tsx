export { ContactsScreen as default } from '@/corvane/customers/contacts/contacts-screen';
