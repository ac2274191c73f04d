export { SalesScreen as default } from '@/corvane/money/sales/sales-screen';
