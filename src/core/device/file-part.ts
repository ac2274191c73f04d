import type { FilePart } from './files';

type Part = { uri?: string; name?: string; fieldName: string; headers: Record<string, string> };
type PhoneForm = { getParts(): Part[] };

/** Adds a local file to a `FormData`. React Native reads the file when the request is sent. */
export async function appendFile(form: FormData, field: string, file: FilePart): Promise<void> {
  const { uri, name, type } = file;
  form.append(field, { uri, name, type } as unknown as Blob);
  keepNames(form as unknown as PhoneForm);
}

/**
 * React Native sends "mi silla.png" as "mi%20silla.png", and servers keep that name. This override
 * sends file names as a browser does.
 */
function keepNames(form: PhoneForm): void {
  const { getParts } = Object.getPrototypeOf(form) as PhoneForm;
  form.getParts = () =>
    getParts.call(form).map((part) => {
      if (!part.uri || !part.name) return part;
      const name = part.name.replaceAll('/', '_').replace(/[\r\n"]/g, (c) => encodeURIComponent(c));
      const disposition = `form-data; name="${part.fieldName}"; filename="${name}"`;
      return { ...part, headers: { ...part.headers, 'content-disposition': disposition } };
    });
}
