export { TransactionsScreen as default } from '@/corvane/money/transactions/transactions-screen';
