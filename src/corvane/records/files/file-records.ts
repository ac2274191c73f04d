/** A stored file, as the file manager and the document lists of other screens return it. */
export type FileEntry = {
  id?: number | string;
  name_file?: string | null;
  name?: string | null;
  /** The name that the file had when it was uploaded. */
  original_name?: string | null;
  filename?: string | null;
  /** The name under which the server stores the content. */
  name_strong?: string | null;
  url?: string | null;
  file_url?: string | null;
  path?: string | null;
  mime_type?: string | null;
  /** The file's extension, such as "pdf". */
  type_file?: string | null;
  /** Another field for the file's extension. In document lists it may begin with a dot, as in ".pdf". */
  file_type?: string | null;
  /** The file's size in bytes. */
  size?: number | string | null;
  folder_id?: number | null;
  folder?: { name_folder?: string | null } | null;
  is_starred?: boolean | number | null;
  starred?: boolean | null;
  created_at?: string | null;
  updated_at?: string | null;
  /** Where a document comes from: "order", "estimate", "invoice" and so on. */
  source?: string | null;
  source_label?: string | null;
};

export type FileFolder = {
  id?: number | string;
  name_folder?: string | null;
  name?: string | null;
  files_count?: number | null;
  file_count?: number | null;
  children_count?: number | null;
  parent_id?: number | null;
  workstation_id?: number | null;
  status?: number | null;
  created_at?: string | null;
};
