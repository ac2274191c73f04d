/*
 * Checks which people are offered as an order's manager, and how a factory's details are put
 * together from the firm's list and the order itself.
 */
import { factoryOf, factoryOption } from './factories';
import { managerOptions } from './manager-options';

test('only project managers can look after an order', () => {
  const person = (fields: object) => ({ person: fields });
  const rows = [
    person({ id: 1, name: 'Ana', lastname: 'Ruiz', role_id: '14', role: 'Project manager' }),
    person({ id: 2, role_id: 14 }),
    person({ id: 3, name: 'Bo', role_id: 20 }),
    person({ name: 'Cy', role_id: 14 }),
    { person: null },
  ];
  // Role 14 passes as text or as a number. Role 20, a person without an id and a null person all
  // drop out. Person 2 has no name, so the id makes the label.
  expect(managerOptions({ data: rows })).toMatchObject([
    { id: 1, label: 'Ana Ruiz', sublabel: 'Project manager' },
    { id: 2, label: 'Person #2' },
  ]);
});

test('a factory is what the firm’s list says of it, else what the order does', () => {
  const listed = { id: 7, company_name: 'North', company_phone: '1', city: 'Gary', state: 'IN' };
  const own = { id: 7, name: 'Old name', phone: '2' };
  // The text id '7' still finds the listed factory 7, whose name also wins over 'Old name'.
  // Factory 8 isn't listed, so the order's own details stand, and factory 9 is in neither place,
  // so its name is null.
  const cases = [
    [{ factory_workstation_id: '7' as never }, { name: 'North', phone: '1', place: 'Gary, IN' }],
    [{ order_factory: own }, { id: 7, name: 'North' }],
    [{ order_factory: { ...own, id: 8 } }, { id: 8, name: 'Old name', phone: '2', place: '' }],
    [{ factory_workstation_id: 9 }, { id: 9, name: null }],
  ] as const;
  for (const [order, factory] of cases) {
    expect(factoryOf({ id: 1, ...order }, [listed])).toMatchObject(factory);
  }
  expect(factoryOption({ id: 5, company_phone: '3' })).toMatchObject({
    label: 'Factory #5',
    sublabel: '3',
  });
});
