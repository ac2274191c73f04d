import { Vacio } from '@/core/ui/states';

/**
 * Shown if a search has no results. The list's own empty text would wrongly say that it has no
 * records.
 */
export const NothingFound = () => <Vacio texto="No encontramos nada con esa búsqueda." />;
