export { IntegrationsScreen as default } from '@/corvane/people/settings/integrations-screen';
