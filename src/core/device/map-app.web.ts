/** A browser doesn't tell whether anything took such an address: it counts as having no map app. */
export const openMapApp = async (_address: string): Promise<boolean> => false;
