export { EstimateBuilderScreen as default } from '@/corvane/money/estimates/builder/estimate-builder-screen';
