export { BusinessLayout as default } from '@/corvane/shell/business-layout';
