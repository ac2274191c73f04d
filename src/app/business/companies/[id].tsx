export { CompanyProfileScreen as default } from '@/corvane/customers/companies/profile/company-profile-screen';
