/*
 * Displays the factory that builds an order and lets the user assign another. `factoryOf` combines
 * the fetched list with the order's own record, and the result decides between the details with
 * "Change factory" and the prompt to select one. Both buttons open the same sheet, whose choice
 * runs through `assign` as a job. The new factory appears only when the `order` prop changes, as
 * no local copy of the choice is kept.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { api } from '@/core/api/client';
import { listOf } from '@/corvane/kit/data/list-of';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { useQuery } from '@/corvane/kit/data/use-query';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import { FactRow } from '@/corvane/kit/ui/fact-row';
import { SelectSheet } from '@/corvane/kit/ui/select-sheet';
import { text, uiStyles } from '@/corvane/kit/ui/styles';
import { usePhoneCall } from '@/corvane/live/phone/use-phone-call';
import type { WorkstationRecord } from '@/corvane/production/workstations/workstation-record';

import { changeOrder, UNEXPLAINED } from '../order-api';
import type { OrderTabProps } from '../order-tab';
import { factoryOf, factoryOption } from './factories';

type Props = Pick<OrderTabProps, 'order' | 'orderId'>;

/** Shows which of the firm's factories builds an order, and lets the user change it. */
export function ManufacturingCard({ order, orderId }: Props) {
  const call = usePhoneCall();
  const factories = useQuery(
    'admin/get-workstations-factories',
    undefined,
    listOf<WorkstationRecord>,
  );
  const [choosing, setChoosing] = useState(false);
  const { running, run } = useJobs(`order ${orderId}`, `Order #${orderId}`);
  // The "factory" key tells this job from others on the order, such as linking a company, which
  // shouldn't make these buttons busy.
  const busy = running === 'factory';
  // Until the list arrives it counts as empty. The sheet then has no options, but the card can
  // still show the name and phone from the order's record.
  const listed = factories.data ?? [];
  const { id, name, phone, place } = factoryOf(order, listed);
  const choose = () => setChoosing(true);
  const close = () => setChoosing(false);
  // The sheet closes only after success. When the job doesn't succeed it stays open, so the user
  // can pick again without starting over.
  const assign = async (factoryId: number) => {
    const act = () => assignFactory(orderId, factoryId);
    const how = { whyNot: UNEXPLAINED };
    if (await run('factory', act, 'Could not assign factory', how)) close();
  };

  // The name decides which half is shown, not the id. An order with a factory id but no name in
  // either source reads as unassigned, although the sheet still receives that id as the selected
  // one.
  return (
    <Card title="Manufacturing" style={styles.card}>
      {name ? (
        <>
          <View style={styles.factory}>
            <View style={uiStyles.optionIcon}>
              <Icon name="business-outline" size={18} color={colors.text} />
            </View>
            <View style={styles.texts}>
              <Text style={text.name} numberOfLines={1}>
                {name}
              </Text>
              <Text style={text.caption}>Production factory</Text>
            </View>
          </View>
          {phone && (
            <FactRow icon="call-outline" text={phone} onPress={() => void call(phone, name)} />
          )}
          {place !== '' && <FactRow icon="location-outline" text={place} />}
          <Button
            title="Change factory"
            kind="secondary"
            busy={busy}
            style={styles.button}
            onPress={choose}
          />
        </>
      ) : (
        <>
          <Text style={text.muted}>No production factory assigned</Text>
          <Button title="Select factory" busy={busy} style={styles.button} onPress={choose} />
        </>
      )}
      <SelectSheet
        visible={choosing}
        title="Select production factory"
        options={listed.map(factoryOption)}
        selectedId={id}
        leadingIcon="business-outline"
        loading={busy || factories.waiting || factories.refreshing}
        error={factories.error}
        onRetry={() => factories.refetch()}
        onSelect={assign}
        onClose={close}
      />
    </Card>
  );
}

/**
 * Sends both ids as numbers, so an `orderId` of "812" goes out as 812. The last function checks
 * whether an order already has the chosen factory. It reuses `factoryOf` to look for the id in the
 * same places as the card, with an empty list because only the id matters. An order without a
 * factory gives null, which `Number` turns into 0, so it doesn't match a factory such as 5.
 */
const assignFactory = (orderId: string, factoryId: number) =>
  changeOrder(
    orderId,
    () =>
      api.post('admin/assign-factory-to-order', {
        order_id: Number(orderId),
        factory_workstation_id: Number(factoryId),
      }),
    (order) => Number(factoryOf(order, []).id) === Number(factoryId),
  );

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  factory: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, minWidth: 0 },
  button: { marginTop: spacing.sm },
});
