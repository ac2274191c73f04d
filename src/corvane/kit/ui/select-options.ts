export type SelectOption<Id extends string | number = string | number> = {
  /** The option's id. It is compared as a string, but returned in its original type. */
  id: Id;
  label: string;
  sublabel?: string | null;
  avatarUrl?: string | null;
  avatarName?: string | null;
  avatarLastname?: string | null;
};

export function isSelected(id: string | number, selectedId?: string | number | null): boolean {
  return selectedId != null && String(id) === String(selectedId);
}

/** The options whose label or sublabel contains the search text. */
export function matchingOptions<Option extends SelectOption>(
  options: Option[],
  query: string,
): Option[] {
  const needle = query.trim().toLowerCase();
  if (!needle) return options;
  return options.filter(({ label, sublabel }) =>
    [label, sublabel].some((text) => text?.toLowerCase().includes(needle)),
  );
}
