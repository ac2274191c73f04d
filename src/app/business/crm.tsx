export { CrmScreen as default } from '@/corvane/customers/crm/crm-screen';
