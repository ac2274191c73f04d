/** What a person chose with one of the pickers. The phone doesn't always know name, type and size. */
export type PickedFile = {
  uri: string;
  name: string | null;
  type: string | null;
  size: number | null;
  width?: number;
  height?: number;
};

/** A file on this device as it goes into a form. */
export type FilePart = { uri: string; name: string; type: string };
