export { FilesScreen as default } from '@/corvane/home/files/files-screens';
