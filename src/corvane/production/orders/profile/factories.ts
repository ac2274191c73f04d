/*
 * Merges two sources on an order's factory. The list of factories is preferred and the order's own
 * record fills the gaps, so a name can show before the list has loaded.
 */
import { joined } from '@/corvane/kit/format/words';
import type { SelectOption } from '@/corvane/kit/ui/select-options';
import type { WorkstationRecord } from '@/corvane/production/workstations/workstation-record';
import type { Order } from '@/corvane/records/orders/order';

/**
 * The factory that builds an order: from the list of factories, or else from the order's own
 * record.
 */
export function factoryOf(
  { factory_workstation_id, order_factory }: Order,
  factories: WorkstationRecord[],
) {
  const id = factory_workstation_id ?? order_factory?.id ?? null;
  // Ids are compared as text, so 12 matches "12". The null check keeps an order without a factory
  // from matching a record without an id.
  const listed = factories.find((one) => id !== null && String(one.id) === String(id));
  // `||` also passes over empty names and phones. The town comes from the list alone.
  return {
    id,
    name: listed?.company_name || order_factory?.name || order_factory?.company_name || null,
    phone: listed?.company_phone || order_factory?.phone || null,
    place: townOf(listed),
  };
}

export const factoryOption = (factory: WorkstationRecord): SelectOption<number> => ({
  id: factory.id,
  label: factory.company_name ?? `Factory #${factory.id}`,
  sublabel: townOf(factory) || factory.company_phone,
});

const townOf = (factory?: WorkstationRecord): string => joined([factory?.city, factory?.state]);
