/*
 * Checks that selectProposal reads a body with or without the data wrapper, fills in a missing
 * name and status, and accepts only exists: true, not 1, with a url that isn't empty.
 */
import { selectProposal } from './proposal';

const url = 'https://x.com/p.pdf';

test.each([
  [{ data: { exists: true, url } }, { url, name: 'Proposal.pdf', status: 'Uploaded' }],
  [
    { exists: true, url, name_file: 'P-1.pdf', proposal_status: 'Sent' },
    { url, name: 'P-1.pdf', status: 'Sent' },
  ],
  [{ data: { exists: true, url: '' } }, null],
  [{ data: { exists: 1, url } }, null],
  [null, null],
])('an order has a proposal when the server says so and where it is: %j', (body, proposal) =>
  expect(selectProposal(body)).toEqual({ proposal }),
);
