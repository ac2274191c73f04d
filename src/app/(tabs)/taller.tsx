export { WorkshopTab as default } from '@/core/spaces/workshop-tab';
