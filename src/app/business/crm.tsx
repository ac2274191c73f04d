export { CrmScreen as default } from '@/corvane/customers/deals/crm/crm-screen';
