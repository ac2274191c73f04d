import { AxiosError, type InternalAxiosRequestConfig } from 'axios';

import { api } from './client';

/**
 * Stands in for the network in a test: each request gets what the function makes of it as its
 * answer's body, or a refusal when that is a number, its status.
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
