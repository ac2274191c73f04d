/** Always false: a browser can't open Facebook's app, so the caller opens Facebook's share page. */
export const shareInFacebookApp = async (_link: string): Promise<boolean> => false;
