import type { FilePart } from './files';

/** Adds a file to a `FormData`. A browser needs a real `File`, so the content is read first. */
export async function appendFile(form: FormData, field: string, file: FilePart): Promise<void> {
  const content = await (await fetch(file.uri)).blob();
  form.append(field, new File([content], file.name, { type: file.type }));
}
