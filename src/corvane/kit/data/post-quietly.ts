import type { AxiosRequestConfig, AxiosResponse } from 'axios';

import { api, CHANGES_NOTHING } from '@/core/api/client';

import { queryClient } from './query-client';

/**
 * Posts without refetching the current screen, for a write that the screen already shows, such as a
 * chat message. Other screens refetch when the user returns to them.
 */
export async function postQuietly(
  path: string,
  body: object,
  config?: AxiosRequestConfig,
): Promise<AxiosResponse> {
  try {
    return await api.post(path, body, { ...config, ...CHANGES_NOTHING });
  } finally {
    void queryClient.invalidateQueries({ refetchType: 'none' });
  }
}
