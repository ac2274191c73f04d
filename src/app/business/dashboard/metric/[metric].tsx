export { MetricDetailScreen as default } from '@/corvane/home/dashboard/metric-detail-screen';
