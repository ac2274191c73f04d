import type { FilePart } from './files';

/** Adds a file of this device to a form. The phone reads the file itself when the form is sent. */
export async function appendFile(form: FormData, field: string, file: FilePart): Promise<void> {
  const { uri, name, type } = file;
  form.append(field, { uri, name, type } as unknown as Blob);
}
