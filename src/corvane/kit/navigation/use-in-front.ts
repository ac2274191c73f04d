export { InFrontProvider, useInFront } from '@/core/navigation/use-in-front';
