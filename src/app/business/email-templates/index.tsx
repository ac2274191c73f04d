export { EmailTemplatesScreen as default } from '@/corvane/conversations/mail/email-templates-screen';
