export { PestanaTaller as default } from '@/core/spaces/pestana-taller';
