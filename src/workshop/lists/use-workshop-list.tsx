import { useState } from 'react';

import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { useDebounce } from '@/core/query/use-debounce';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { ANEW } from '@/workshop/records/queries';

import { PAGE_SIZE, readListPage } from './list-page';
import { Pager } from './pager';
import { SearchBox } from './search-box';

const SEARCH_DELAY = 300;

const listPath = (resource: string) => path`/taller/${resource}`;

/**
 * One of the workshop's lists, which the server pages, searches and sorts. The screen renders
 * `buscador` above the rows, then `ListFailure`, and `paginador` below them. `RecordList` does all
 * of this.
 */
export function useListaTaller<Row extends object>(
  resource: string,
  params: Record<string, string> = {},
  accent?: string,
) {
  const { user } = useAuth();
  const [typed, setTyped] = useState('');
  const search = useDebounce(typed, SEARCH_DELAY).trim();
  const [page, setPage] = useState(1);

  // Go back to the first page when the list, its filters or the search change.
  const list = JSON.stringify([resource, params, search]);
  const [shownList, setShownList] = useState(list);
  if (list !== shownList) {
    setShownList(list);
    setPage(1);
  }

  const { data, isLoading, isError, isFetching, refetch } = useQuery({
    ...ANEW,
    queryKey: ['taller', resource, 'paginas', user?.id, search, page, params],
    queryFn: async () => {
      const { data: body } = await api.get(listPath(resource), {
        params: { ...params, q: search, page, per_page: PAGE_SIZE },
      });
      return readListPage<Row>(body);
    },
    enabled: user?.id != null,
  });
  // Go to the last page if this one no longer exists, for example because its last row was deleted.
  if (data && data.lastPage < page && page > 1) setPage(Math.max(1, data.lastPage));

  return {
    data: data?.rows,
    /** Whether the rows are the results of a search. */
    searched: search !== '',
    isLoading,
    isError,
    isFetching,
    refetch,
    buscador: <SearchBox text={typed} onChange={setTyped} />,
    paginador: data && !isError && <Pager page={page} of={data} onPage={setPage} accent={accent} />,
  };
}
