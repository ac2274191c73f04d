/** Whether texts can be drawn. On the phone their fonts are part of the installed app. */
export const useTextFonts = (): boolean => true;
