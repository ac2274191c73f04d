import { useLocalSearchParams } from 'expo-router';

import { FichaTapicero } from '@/community/profile/ficha-tapicero';

export default function SlugRoute() {
  const { slug } = useLocalSearchParams<{ slug: string }>();
  return <FichaTapicero slug={slug} />;
}
