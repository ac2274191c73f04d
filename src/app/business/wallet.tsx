export { WalletScreen as default } from '@/corvane/money/wallet/wallet-screen';
