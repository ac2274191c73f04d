import { TitledScreen } from '@/corvane/shell/titled-screen';

export default function WalletRoute() {
  return <TitledScreen title="Wallet" />;
}
