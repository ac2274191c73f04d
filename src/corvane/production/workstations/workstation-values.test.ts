import { bodyOf, missingIn, valuesOf } from './workstation-values';

test('a form begins with what is known, and sends nothing for what is empty', () => {
  const values = valuesOf({
    id: 1,
    name: 'North ',
    company_email: 'n@x.com',
    city: ' ',
    status: 2,
  });
  expect(values).toMatchObject({ company_name: 'North ', website: '', status: '2' });
  expect(valuesOf({ id: 1 }).status).toBe('1');
  expect(missingIn(values)).toBeNull();
  expect(missingIn({ ...values, company_email: ' ' })).toBe('Company email is required.');
  expect(bodyOf(values)).toEqual({
    company_name: 'North',
    company_email: 'n@x.com',
    company_phone: null,
    address_one: null,
    address_two: null,
    city: ' ',
    state: null,
    zip_code: null,
    website: null,
    timezone: null,
    status: '2',
  });
});
