/*
 * Pins how agents are picked out of differently nested answers, and which values count as active.
 */
import { agentActive, agentIn, agentsIn } from './ai-agent';

test('agents are found under their own name before any other list', () => {
  const agents = [{ id: 1 }];
  expect(agentsIn({ data: { agents, users: [{ id: 9 }] } })).toEqual(agents);
  expect(agentsIn({ data: agents })).toEqual(agents);
  expect(agentIn({ data: { agent: { id: 2 } } })).toEqual({ id: 2 });
  expect(agentIn({ data: { agent: { name: 'Nobody' } } })).toBeNull();
});

// The number 1 counts, the string '1' doesn't: the comparison is strict.
test.each([
  [true, true],
  [1, true],
  ['1', false],
  [undefined, false],
])('is_active %j: %j', (is_active, active) =>
  expect(agentActive({ id: 1, is_active })).toBe(active),
);
