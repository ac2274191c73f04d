export { VendorsScreen as default } from '@/corvane/production/vendors/vendors-screen';
