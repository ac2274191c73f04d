/*
 * Reads and writes the one design record of the workshop, and puts the server's answer to a write
 * into the query cache.
 */
import { dataOf } from '@/core/api/answers';
import type { Stored } from '@/core/api/change-record';
import { api } from '@/core/api/client';
import { queryClient } from '@/core/query/query-client';

import type { DisenoDocumentos } from './designs';

const PATH = '/taller/documentos';
export const DESIGN_KEY = ['taller', 'documentos'];

export const documentos = {
  ver: async () => dataOf<DisenoDocumentos>((await api.get(PATH)).data),
  guardar: async (design: DisenoDocumentos) => {
    const stored = dataOf<DisenoDocumentos>((await api.put(PATH, design)).data);
    // The key matches by prefix, so this also updates queries whose key has a user's id after it.
    queryClient.setQueriesData({ queryKey: DESIGN_KEY }, stored);
    return stored;
  },
};

export const designRecord: Stored<DisenoDocumentos> = {
  name: 'document design',
  read: documentos.ver,
  write: documentos.guardar,
};
