import { useEffect, useState } from 'react';

export type Banner = { kind: 'ok' | 'err'; text: string };

/** How long a banner stays. */
export const BANNER_TIME = 2500;

/** Tells for a moment how something went. With `errorsStay`, a failure stands until the next word. */
export function useBanner({ errorsStay = false } = {}) {
  const [banner, setBanner] = useState<Banner | null>(null);
  const passes = !!banner && !(errorsStay && banner.kind === 'err');
  useEffect(() => {
    if (!passes) return;
    const timer = setTimeout(() => setBanner(null), BANNER_TIME);
    return () => clearTimeout(timer);
  }, [banner, passes]);
  return { banner, setBanner };
}
