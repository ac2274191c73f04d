const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;

/** Whether a text has the form of an e-mail address. Blanks around it don't matter. */
export const isEmail = (text: string): boolean => EMAIL.test(text.trim());
