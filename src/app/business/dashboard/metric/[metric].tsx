import { useLocalSearchParams } from 'expo-router';

import {
  MetricDetailScreen,
  type MetricDetailParams,
} from '@/corvane/home/dashboard/metric-detail-screen';

export default function MetricDetailRoute() {
  return <MetricDetailScreen {...useLocalSearchParams<MetricDetailParams>()} />;
}
