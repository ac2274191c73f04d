import { useQuery } from '@tanstack/react-query';

import { fetchDirectory } from '@/community/directory/api';

import type { Publicacion } from './api';

const FIVE_MINUTES = 300_000;

/** The directory's row of a post's author, for what the post itself doesn't tell of them. */
export function useAuthor({ person_id, name }: Publicacion['author']) {
  const { data } = useQuery({
    queryKey: ['feed', 'author-location', person_id, name],
    queryFn: async () => {
      const { items } = await fetchDirectory(1, 100, { search: name! });
      return items.find(({ id }) => Number(id) === Number(person_id)) ?? null;
    },
    enabled: !!person_id && !!name?.trim(),
    staleTime: FIVE_MINUTES,
    retry: false,
  });
  return data;
}
