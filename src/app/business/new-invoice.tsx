export { NewInvoiceScreen as default } from '@/corvane/money/invoices/new/new-invoice-screen';
