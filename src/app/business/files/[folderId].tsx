export { FolderScreen as default } from '@/corvane/files/files-screens';
