export { EmailTemplateEditorScreen as default } from '@/corvane/conversations/mail/email-template-editor-screen';
