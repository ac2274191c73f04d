export { EmailTemplatesScreen as default } from '@/corvane/email/email-templates-screen';
