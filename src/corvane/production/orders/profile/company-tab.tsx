/*
 * Shows the company of an order, or a way to choose one. `CompanyTab` branches on the company's
 * id: with one, `LinkedCompany` loads the details and draws the card, the map and a maps button;
 * without one, `LinkCompany` opens a picker and saves the choice through `linkCompany`. The switch
 * from the second to the first comes from the `order` prop, not from local state, so it happens
 * once the order carries a company.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/core/api/client';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { useRouter } from '@/corvane/kit/navigation/router';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { RetryLine } from '@/corvane/kit/ui/retry-line';
import { Empty } from '@/corvane/kit/ui/state-views';
import type { Company } from '@/corvane/records/companies/company';
import { CompanyCard } from '@/corvane/records/companies/company-card';
import { CompanyPicker } from '@/corvane/records/companies/company-picker';
import { LocationMapPreview } from '@/corvane/records/companies/location-map-preview';
import { findInMaps, siteAddress } from '@/corvane/records/companies/site-place';
import { useLinkedCompany } from '@/corvane/records/companies/use-linked-company';
import type { SaleCompany } from '@/corvane/records/orders/order';

import { changeOrder, orderPath, UNEXPLAINED } from '../order-api';
import type { OrderTabProps } from '../order-tab';

/**
 * Appears only with a linked company, since the linking view has no card to hold it.
 */
type Props = Pick<OrderTabProps, 'order' | 'orderId'> & {
  /** The content at the bottom of the company's card. */
  footer: ReactNode;
};

/** The company that an order is for, with its location. Without a company, offers to link one. */
export function CompanyTab({ order: { company }, orderId, footer }: Props) {
  return company?.id ? (
    <LinkedCompany id={String(company.id)} name={company.name} footer={footer} />
  ) : (
    <LinkCompany orderId={orderId} />
  );
}

type LinkedProps = { id: string; name: SaleCompany['name']; footer: ReactNode };

/**
 * Takes the name from the order besides the id, so there is something to go by if the loaded
 * company has none.
 */
function LinkedCompany({ id, name, footer }: LinkedProps) {
  const router = useRouter();
  const { company, location, error, refetch } = useLinkedCompany(id, name);
  // An empty address means there is nothing to search for, and hides the maps button.
  const address = siteAddress(location);
  // Route parameters are passed as strings, with an empty one for each missing value. The loaded
  // name comes before the order's own.
  const open = () =>
    router.push({
      pathname: '/companies/[id]',
      params: {
        id,
        locationId: location ? String(location.id) : '',
        name: company.name ?? name ?? '',
        phone: company.phone ?? '',
      },
    });
  // An error adds a retry line below the card and doesn't replace it, so the footer stays within
  // reach.
  return (
    <>
      <CompanyCard company={company} location={location} footer={footer} onPress={open} />
      {error !== null && <RetryLine message={error} onRetry={() => refetch()} />}
      <LocationMapPreview
        latitude={location?.latitude}
        longitude={location?.longitude}
        address={address}
        style={styles.map}
      />
      {address !== '' && (
        <Button
          title="Open in Maps"
          icon="navigate-outline"
          style={styles.button}
          onPress={() => void findInMaps(address)}
        />
      )}
    </>
  );
}

function LinkCompany({ orderId }: Pick<Props, 'orderId'>) {
  const [choosing, setChoosing] = useState(false);
  // The manufacturing card passes the same two strings for the same order, so a change of wording
  // here should be made there too.
  const { running, run } = useJobs(`order ${orderId}`, `Order #${orderId}`);
  // "company" must equal the key given to `run` below, or the button won't show that linking is
  // under way.
  const busy = running === 'company';
  return (
    <>
      <View>
        <Empty label="No company linked to this order" icon="business-outline" />
      </View>
      <Button
        title={busy ? 'Linking…' : 'Link a company'}
        label="Link a company to this order"
        icon="add"
        busy={busy}
        style={styles.button}
        onPress={() => setChoosing(true)}
      />
      <CompanyPicker
        visible={choosing}
        onClose={() => setChoosing(false)}
        onSelect={(company) =>
          void run('company', () => linkCompany(orderId, company), 'Could not link company', {
            whyNot: UNEXPLAINED,
          })
        }
      />
    </>
  );
}

/**
 * Links the company together with the first of its locations, if it has any. The last function
 * tells from an order whether the change is there: after choosing company 8, only an order whose
 * company id is 8 passes. The comparison is strict, so an id of "8" would not.
 */
const linkCompany = (orderId: string, { id, locations }: Company) =>
  changeOrder(
    orderId,
    () => api.put(orderPath(orderId), { company_id: id, location_id: locations?.[0]?.id }),
    ({ company }) => company?.id === id,
  );

const styles = StyleSheet.create({
  map: { marginHorizontal: spacing.lg, marginBottom: spacing.md },
  button: { marginHorizontal: spacing.lg, marginBottom: spacing.md },
});
