import { queryOptions } from '@tanstack/react-query';

import { OddAnswer } from '@/core/api/answers';
import { perfil, readSocialSummary } from '@/core/profile/own-profile';
import type { SignedInUser } from '@/core/session/types';

/** The member's own entry in the directory. */
export const ownProfileQuery = (user: SignedInUser | null) =>
  queryOptions({
    queryKey: ['cuenta', 'perfil', user?.id],
    queryFn: perfil.ver,
    // What members change of it is put in.
    meta: { news: 'elsewhere' },
    enabled: !!user,
  });

/** The member's standing in numbers. Its `id` tells which posts are theirs, so it can't be missing. */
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
