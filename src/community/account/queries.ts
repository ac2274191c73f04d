import { queryOptions } from '@tanstack/react-query';

import { OddAnswer } from '@/core/api/answers';
import { perfil, readSocialSummary } from '@/core/profile/own-profile';
import type { SignedInUser } from '@/core/session/types';

/** The member's own entry in the directory. */
export const ownProfileQuery = (user: SignedInUser | null) =>
  queryOptions({
    queryKey: ['cuenta', 'perfil', user?.id],
    queryFn: perfil.ver,
    // The member's own edits update the cache directly.
    meta: { news: 'elsewhere' },
    enabled: !!user,
  });

/** The member's counts. The `id` identifies their posts, so it is required. */
export const socialSummaryQuery = (user: SignedInUser | null) =>
  queryOptions({
    queryKey: ['cuenta', 'social', user?.id],
    queryFn: async () => {
      const summary = await readSocialSummary();
      if (!summary.id) throw new OddAnswer();
      return summary;
    },
    enabled: !!user,
  });
