export { EmailDetailScreen as default } from '@/corvane/email/email-detail-screen';
