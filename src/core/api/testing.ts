import { AxiosError, type InternalAxiosRequestConfig } from 'axios';

import { api } from './client';

/**
 * Replaces the network in a test. The function's result becomes the response body; a number is
 * taken as the HTTP status.
 */
export function answerWith(answer: (request: InternalAxiosRequestConfig) => unknown): void {
  api.defaults.adapter = async (config) => {
    const data = await answer(config);
    const status = typeof data === 'number' ? data : 200;
    const response = { status, data, statusText: '', headers: {}, config };
    if (status >= 400) throw new AxiosError('refused', undefined, config, undefined, response);
    return response;
  };
}
