const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;

/** Whether a text looks like an e-mail address. Ignores spaces around it. */
export const isEmail = (text: string): boolean => EMAIL.test(text.trim());
