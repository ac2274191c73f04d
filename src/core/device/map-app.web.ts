/** A browser doesn't report whether a "geo:" URL was handled, so assume that it has no map app. */
export const openMapApp = async (_address: string): Promise<boolean> => false;
