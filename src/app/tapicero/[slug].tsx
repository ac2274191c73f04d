/*
 * Shows the profile for the route's slug; the key remounts it when the slug changes.
 */
import { FichaTapicero } from '@/community/profile/public-profile-screen';
import { useRouteTexts } from '@/core/navigation/route-params';

export default function SlugRoute() {
  const { slug = '' } = useRouteTexts();
  return <FichaTapicero key={slug} slug={slug} />;
}
