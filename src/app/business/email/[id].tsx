export { EmailDetailScreen as default } from '@/corvane/conversations/mail/email-detail-screen';
