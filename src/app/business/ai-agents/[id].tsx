export { AiAgentDetailScreen as default } from '@/corvane/people/agents/ai-agent-detail-screen';
