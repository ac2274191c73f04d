export { CompaniesScreen as default } from '@/corvane/customers/companies/companies-screen';
