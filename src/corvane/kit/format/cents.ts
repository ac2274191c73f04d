export { cents, sumOf } from '@/core/format/cents';
