import { useRouter } from '@/corvane/kit/navigation/router';
import { SuppliesScreen } from '@/corvane/production/supplies/supplies-screen';

import { VendorForm } from './vendor-form';
import { VendorRowCard } from './vendor-row-card';
import { VENDORS } from './vendors';

export function VendorsScreen() {
  const router = useRouter();
  return (
    <SuppliesScreen
      kind={VENDORS}
      title="Vendors"
      searchPlaceholder="Search vendors..."
      addLabel="Add Vendor"
      loading="Loading vendors…"
      empty="No vendors found"
      emptyIcon="storefront-outline"
      onOpen={(id) => router.push(`/vendors/${id}`)}
      renderRow={(vendor, press) => <VendorRowCard vendor={vendor} {...press} />}
      renderForm={(vendor, onClose) => <VendorForm vendor={vendor} onClose={onClose} />}
    />
  );
}
