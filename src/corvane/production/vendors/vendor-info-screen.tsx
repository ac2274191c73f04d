import { useRouteId } from '@/core/navigation/route-params';
import { useQuery } from '@/corvane/kit/data/use-query';
import { NotFound } from '@/corvane/kit/ui/not-found';
import { SupplyProfile } from '@/corvane/production/supplies/supply-profile';

import { selectVendor } from './vendor';
import { VendorCards } from './vendor-cards';
import { VendorComments } from './vendor-comments';
import { VendorForm } from './vendor-form';
import { VENDORS } from './vendors';

export function VendorInfoScreen() {
  const id = useRouteId();
  if (!id) return <NotFound title="Vendor" message="Vendor not found" fallbackHref="/vendors" />;
  return <VendorInfo key={id} vendorId={id} />;
}

export function VendorInfo({ vendorId }: { vendorId: number }) {
  const query = useQuery(VENDORS.recordPath(vendorId), undefined, selectVendor);
  return (
    <SupplyProfile
      kind={VENDORS}
      query={query}
      title="Vendor"
      loading="Loading vendor…"
      missing="Vendor not found"
      fallbackHref="/vendors"
      rowOf={(vendor) => vendor}
      renderForm={(vendor, onClose) => <VendorForm vendor={vendor} onClose={onClose} />}
    >
      {(vendor) => (
        <>
          <VendorCards vendor={vendor} />
          <VendorComments vendorId={vendorId} comments={vendor.comments} />
        </>
      )}
    </SupplyProfile>
  );
}
