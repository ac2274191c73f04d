export { InvoicesScreen as default } from '@/corvane/money/invoices/invoices-screen';
