import { showAlert } from './dialogs';
import type { FilePart } from './files';

export const canShareFiles = async (): Promise<boolean> => true;

/** A browser has no other apps to offer a file to, so the file is offered as a download. */
export async function shareFile(file: FilePart): Promise<void> {
  // The caller may revoke `file.uri` as soon as this returns, so the download needs its own URL.
  const content = await (await fetch(file.uri)).blob();
  const address = URL.createObjectURL(new Blob([content], { type: file.type }));
  const link = document.createElement('a');
  link.href = address;
  link.download = file.name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(address), 60_000);
}

const WORDS = {
  es: { copied: 'Copiado', copy: 'Copia este texto' },
  en: { copied: 'Copied', copy: 'Copy this text' },
};

/** Offers a text through the browser's own share sheet, or copies it where there is none. */
export async function shareText(
  text: string,
  title?: string,
  language: 'es' | 'en' = 'es',
): Promise<void> {
  if ('share' in navigator) {
    try {
      await navigator.share({ text, title });
      return;
    } catch (failure) {
      if (failure instanceof DOMException && failure.name === 'AbortError') return;
    }
  }
  try {
    await navigator.clipboard.writeText(text);
    showAlert(WORDS[language].copied, text);
  } catch {
    showAlert(WORDS[language].copy, text);
  }
}
