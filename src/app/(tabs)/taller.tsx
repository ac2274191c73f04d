export { PestanaTaller as default } from '@/core/spaces/workshop-tab';
