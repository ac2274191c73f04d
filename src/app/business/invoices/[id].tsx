export { InvoiceProfileScreen as default } from '@/corvane/money/invoices/invoice-profile-screen';
