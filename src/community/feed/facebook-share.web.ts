/** A browser shows Facebook's share page instead. */
export const shareInFacebookApp = async (_link: string): Promise<boolean> => false;
