import type { AxiosRequestConfig, AxiosResponse } from 'axios';

import { api, CHANGES_NOTHING } from '@/core/api/client';

import { queryClient } from './query-client';

/**
 * Posts what the screen in front shows by itself, such as a message: nothing is read again there. All
 * other screens are, when somebody comes back to them.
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
