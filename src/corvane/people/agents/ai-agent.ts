import { recordIn, isRecord, recordsOf, textOf } from '@/core/api/answers';
import { path } from '@/core/api/path';
import { listOf } from '@/corvane/kit/data/list-of';

/** An AI agent that answers messages on the firm's behalf. The app can only display agents. */
export type AiAgent = {
  id: number;
  name?: string | null;
  is_default?: boolean | number | string | null;
  provider?: string | null;
  model?: string | null;
  is_active?: unknown;
  capabilities?: string[] | string | null;
  /** The maximum number of replies per day. */
  daily_turn_limit?: number | null;
  system_prompt?: string | null;
};

export const agentPath = (id: number): string => path`admin/ai-agents/${id}`;

export const agentActive = ({ is_active }: AiAgent): boolean =>
  is_active === true || is_active === 1;

export const capabilitiesOf = ({ capabilities }: AiAgent): string =>
  Array.isArray(capabilities) ? capabilities.join(', ') : textOf(capabilities);

export function agentsIn(body: unknown): AiAgent[] {
  const { agents } = recordIn(body);
  return Array.isArray(agents) ? recordsOf(agents) : listOf(body);
}

export function agentIn(body: unknown): AiAgent | null {
  const content = recordIn(body);
  const agent = content.agent ?? content;
  return isRecord(agent) && agent.id != null ? (agent as AiAgent) : null;
}

/** The agent's health status in the response. Empty if there is none. */
export const healthIn = (body: unknown): string => textOf(recordIn(body).status);
