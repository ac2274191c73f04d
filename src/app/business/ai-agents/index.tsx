export { AiAgentsScreen as default } from '@/corvane/people/agents/ai-agents-screen';
