import { Vacio } from '@/core/ui/states';

/** What stands in place of the rows when a search found none: that the list is empty isn't true. */
export const NothingFound = () => <Vacio texto="No encontramos nada con esa búsqueda." />;
