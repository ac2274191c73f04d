import { useLocalSearchParams } from 'expo-router';

import { FichaTapicero } from '@/community/profile/public-profile-screen';

export default function SlugRoute() {
  const { slug } = useLocalSearchParams<{ slug: string }>();
  return <FichaTapicero slug={slug} />;
}
