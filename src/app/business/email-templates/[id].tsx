export { EmailTemplateEditorScreen as default } from '@/corvane/email/email-template-editor-screen';
