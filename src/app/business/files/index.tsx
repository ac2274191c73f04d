export { FilesScreen as default } from '@/corvane/files/files-screens';
