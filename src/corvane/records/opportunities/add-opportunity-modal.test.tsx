/*
 * Tests the default pipeline and stage of a new opportunity, then fills in the whole form against
 * faked answers. In that run the first address save and the first opportunity save fail, so each
 * has to be sent again. The list of sent requests shows that such a retry doesn't repeat the
 * company.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { pass, renderScreen } from '@/core/shell/testing';
import { setWorkstationId } from '@/core/spaces/active-workstation';

import { AddOpportunityModal } from './add-opportunity-modal';
import { placeOfOpportunity } from './opportunity-place';

jest.mock('@/core/device/dialogs', () => ({ showAlert: jest.fn() }));

/**
 * The second stage has no name, so its label comes from the description, and "INTAKE" has to match
 * whatever its case.
 */
const stages = [
  { id: 10, name: 'Lead' },
  { id: 11, description: 'Client INTAKE' },
];

// "Presales" wins because it contains "sales". Without such a name only an exact "general" counts,
// so "General Pipeline" is passed over and the first pipeline is taken.
test.each([
  [['Presales', 'General', 'Service'], 0],
  [['Service', 'General'], 1],
  [['Service', 'General Pipeline'], 0],
])('of the pipelines %j an opportunity begins in number %i', (names, i) => {
  const pipelines = names.map((name, id) => ({ id, name, stages }));
  expect(placeOfOpportunity(pipelines, null)).toEqual({ pipelineId: i, stageId: 11 });
  // Ids are list positions: with three names pipeline 2 is offered and stage 10 is kept, with two
  // it isn't and the default stage 11 comes back.
  expect(placeOfOpportunity(pipelines, { pipelineId: 2, stageId: 10 }).stageId).toBe(
    names.length > 2 ? 10 : 11,
  );
});

test('an opportunity with a new company is made, and the company only once', async () => {
  await setWorkstationId(4);
  const sent: [string, any][] = [];
  const onCreated = jest.fn();
  // Reads get an empty list and aren't recorded. Other requests are recorded, and `tries` counts
  // the earlier ones to the same path, so it is 0 on the first.
  const take = (answer: (tries: number) => unknown) => (request: any) => {
    if (request.method === 'get') return { data: [] };
    const tries = sent.filter(([url]) => url === request.url).length;
    sent.push([request.url, JSON.parse(request.data)]);
    return answer(tries);
  };
  const form = (pipelines: object[]) => (
    <AddOpportunityModal
      visible
      pipelines={pipelines as []}
      prefillContactId={3}
      prefillContactName="Ann Lee"
      onClose={jest.fn()}
      onCreated={onCreated}
    />
  );
  await renderScreen(form([{ id: 1, name: 'Sales', stages }]), {
    answers: {
      'admin/contacts/active': { data: [] },
      'admin/companies': { data: [] },
      'admin/places/autocomplete': { data: [] },
      'admin/company': take(() => ({ company: { id: 70 } })),
      'admin/company-locations': { data: [] },
      'admin/company-location': take((tries) => (tries ? {} : 500)),
      'admin/opportunities': take((tries) => (tries ? {} : 500)),
    },
  });
  const press = async (text: string) => {
    fireEvent.press(screen.getByText(text));
    await pass(200);
  };
  expect(screen.getByText('Ann Lee')).toBeVisible();
  await press('Create Opportunity');
  expect(screen.getByText('Name is required')).toBeVisible();

  await press('Select or create a company');
  fireEvent.changeText(screen.getByLabelText('Search your CRM or Google…'), 'Wren');
  await pass(400);
  await press('Not found — add “Wren” manually');
  fireEvent.changeText(screen.getByLabelText('City'), 'Gary');
  await press('Create company');
  await press('Save address');
  // "Save address" sent only the location again, not the company.
  expect(sent.map(([url]) => url)).toEqual([
    'admin/company',
    'admin/company-location',
    'admin/company-location',
  ]);

  fireEvent.changeText(screen.getByLabelText('Value'), '1500.50');
  await press('Create Opportunity');
  expect(screen.getByText('Failed to create opportunity')).toBeVisible();
  await press('Create Opportunity');
  // The name was never typed: it came from the chosen company.
  expect(sent.at(-1)![1]).toMatchObject({
    person_id: 3,
    name: 'Wren',
    value: '1500.50',
    source: null,
    pipeline_id: 1,
    pipeline_stage_id: 11,
    company_id: 70,
  });
  expect(onCreated).toHaveBeenCalledTimes(1);
});
