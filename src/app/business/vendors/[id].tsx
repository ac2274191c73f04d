export { VendorInfoScreen as default } from '@/corvane/production/vendors/vendor-info-screen';
