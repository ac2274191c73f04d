export { EstimateDetailScreen as default } from '@/corvane/money/estimates/estimate-detail-screen';
