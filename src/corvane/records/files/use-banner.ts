import { useEffect, useState } from 'react';

export type Banner = { kind: 'ok' | 'err'; text: string };

/** How long a banner stays, in ms. */
export const BANNER_TIME = 2500;

/**
 * A short-lived banner with an action's result. With `errorsStay`, an error stays until it is
 * replaced.
 */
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
