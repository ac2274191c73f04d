import { dataOf } from '@/core/api/answers';
import { api } from '@/core/api/client';

import type { DisenoDocumentos } from './designs';

const PATH = '/taller/documentos';

export const documentos = {
  ver: async () => dataOf<DisenoDocumentos>((await api.get(PATH)).data),
  guardar: async (design: DisenoDocumentos) =>
    dataOf<DisenoDocumentos>((await api.put(PATH, design)).data),
};
