import { infiniteQueryOptions, keepPreviousData, queryOptions } from '@tanstack/react-query';

import mapLibrary from '@/assets/pages/maplibre-gl.html';
import { nextPageOf } from '@/community/pages';
import type { Coordinates } from '@/core/device/location';
import { readPageLibrary } from '@/core/device/page-library';

import { fetchDirectory, fetchTapicero } from './api';
import { mapPage } from './map-page';

/** The members that the search finds, the nearest first where a position is known. */
export const directoryQuery = (
  userId: number | undefined,
  search: string,
  position: Coordinates | null,
) =>
  infiniteQueryOptions({
    queryKey: ['directorio', userId, search, position],
    queryFn: ({ pageParam }) =>
      fetchDirectory(pageParam, 30, {
        search,
        ...(position && { lat: position.latitude, lng: position.longitude }),
      }),
    initialPageParam: 1,
    meta: { news: 'elsewhere later' },
    getNextPageParam: nextPageOf,
    // The map keeps the previous members while the next ones load.
    placeholderData: keepPreviousData,
  });

/** The public page of one member. */
export const memberQuery = (slug: string) =>
  queryOptions({
    queryKey: ['tapicero', slug],
    queryFn: () => fetchTapicero(slug),
    enabled: !!slug,
  });

/** The HTML page of the members' map. It is built from files of the app, without the network. */
export const mapPageQuery = queryOptions({
  queryKey: ['mapa'],
  queryFn: async () => mapPage(await readPageLibrary(mapLibrary)),
  staleTime: 'static',
  networkMode: 'always',
});
