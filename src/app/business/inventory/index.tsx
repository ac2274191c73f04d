export { InventoryScreen as default } from '@/corvane/production/inventory/inventory-screen';
