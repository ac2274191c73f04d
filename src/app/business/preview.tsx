export { PreviewScreen as default } from '@/corvane/home/files/preview-screen';
