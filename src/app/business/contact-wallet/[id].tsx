export { ContactWalletScreen as default } from '@/corvane/customers/contacts/contact-wallet-screen';
