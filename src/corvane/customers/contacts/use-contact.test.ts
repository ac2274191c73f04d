import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';

import { answerWith } from '@/core/api/testing';

import { useContact } from './use-contact';

const client = new QueryClient();
const wrapper = ({ children }: PropsWithChildren) =>
  createElement(QueryClientProvider, { client }, children);

test('a change that is made during another one takes nothing of it back', async () => {
  let stored: object = { id: 1, name: 'Ada', project_manager_person_id: 201 };
  answerWith(async ({ method, data }) => {
    if (method === 'put') {
      await new Promise((resolve) => setTimeout(resolve, 10));
      stored = { ...stored, ...JSON.parse(data) };
    }
    return { data: stored };
  });
  const { result } = renderHook(() => useContact(1), { wrapper });
  await waitFor(() => expect(result.current.query.data).toMatchObject({ name: 'Ada' }));

  const { change } = result.current;
  await act(() =>
    Promise.all([change({ project_manager_person_id: 104 }), change({ name: 'Ada B.' })]),
  );
  expect(stored).toMatchObject({ name: 'Ada B.', project_manager_person_id: 104 });
});
