/*
 * Serves the sample AI agents as a list, one by one, and by health. Health is stored with each
 * agent but has a route of its own, so `shown` removes it from the other two answers.
 */
import type { AiAgent } from '@/corvane/people/agents/ai-agent';

import { rowById } from '../answers';
import type { Api } from '../types';

type Agent = AiAgent & { health: 'healthy' | 'degraded' | null };

/**
 * The rows differ in shape on purpose of coverage: `is_active` is a boolean or 1, `capabilities` a
 * list or a single text, and the last agent has no name, prompt, provider or model. Code that
 * reads agents has to cope with all of these.
 */
export const seed = (): Agent[] => [
  {
    id: 1,
    name: 'Front desk',
    is_default: true,
    provider: 'Northlight',
    model: 'northlight-large-2',
    is_active: true,
    capabilities: ['Answers texts', 'Books appointments', 'Hands over to the team'],
    daily_turn_limit: 400,
    system_prompt:
      'You answer the texts that reach Corvane Chicago, a maker of upholstered booths.\n\nBe brief and friendly. Offer a visit to the showroom when somebody asks for a price, and never name one yourself.\n\nHand over to the team as soon as a customer is unhappy, asks for a person or writes about an order that is late.',
    health: 'healthy',
  },
  {
    id: 2,
    name: 'Estimate follow-up for restaurants, hotels and banquet halls',
    provider: 'Northlight',
    model: 'northlight-mini',
    is_active: 1,
    capabilities: 'Writes follow-up mails',
    daily_turn_limit: 60,
    system_prompt:
      'Write to customers who have had an estimate for a week without an answer. Ask one question, and stop after the second mail.',
    health: 'degraded',
  },
  {
    id: 3,
    name: null,
    is_active: false,
    capabilities: [],
    daily_turn_limit: 0,
    system_prompt: null,
    health: null,
  },
];

export function paths(api: Api) {
  // Takes `health` out by destructuring into a copy, so the stored agent keeps it for the health
  // route.
  const shown = ({ health: _, ...agent }: Agent): AiAgent => agent;

  api.get('/admin/ai-agents', (c) =>
    c.json({ data: { agents: c.get('world').aiAgents.map(shown) } }),
  );
  api.get('/admin/ai-agents/:id', (c) =>
    c.json({ data: { agent: shown(rowById(c, c.get('world').aiAgents)) } }),
  );
  // The status is null for an agent without a known health, such as the third one.
  api.get('/admin/ai-agents/:id/health', (c) =>
    c.json({ data: { status: rowById(c, c.get('world').aiAgents).health } }),
  );
}
