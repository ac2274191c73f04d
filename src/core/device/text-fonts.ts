/** Whether the fonts are ready. Always true on the phone, where they are built into the app. */
export const useTextFonts = (): boolean => true;
