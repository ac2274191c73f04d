export { PreviewScreen as default } from '@/corvane/files/preview-screen';
