/** A file from one of the pickers. The phone doesn't always know its name, type and size. */
export type PickedFile = {
  uri: string;
  name: string | null;
  type: string | null;
  size: number | null;
  width?: number;
  height?: number;
};

/** A local file with its name and type, as needed to upload it with `appendFile`. */
export type FilePart = { uri: string; name: string; type: string };
