export { FolderScreen as default } from '@/corvane/home/files/files-screens';
