export { EstimatesScreen as default } from '@/corvane/money/estimates/estimates-screen';
