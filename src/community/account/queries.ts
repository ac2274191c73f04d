import { queryOptions } from '@tanstack/react-query';

import { OddAnswer } from '@/core/api/answers';
import { perfil, readSocialSummary } from '@/core/profile/own-profile';
import type { SignedInUser } from '@/core/session/types';

/** The member's own entry in the directory. */
export const ownProfileQuery = (user: SignedInUser | null) =>
  queryOptions({
    queryKey: ['cuenta', 'perfil', user?.id],
    queryFn: perfil.ver,
    // No refetch after the user's own edits, since they update the cache directly.
    meta: { news: 'elsewhere' },
    enabled: !!user,
  });

/**
 * The user's numbers of followers, followed members and posts. A response without the user's person
 * `id` is an error, because the portfolio needs that id to fetch the user's posts.
 */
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
