export { MaterialProfileScreen as default } from '@/corvane/production/inventory/material-profile-screen';
