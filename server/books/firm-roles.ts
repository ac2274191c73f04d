/** The roles of the firm's staff, and the role of its customers. */
export const FIRM_ROLES = [
  { id: 21, name: 'Administrator' },
  { id: 14, name: 'Project manager' },
  { id: 20, name: 'Sales' },
  { id: 7, name: 'Upholsterer' },
  { id: 8, name: 'Installer' },
  { id: 9, name: 'Cutting room' },
  { id: 10, name: 'Frame shop' },
  { id: 11, name: 'Quality and deliveries' },
  { id: 30, name: 'Customer', group: 'client' },
];

export const roleNamed = (name: string) => {
  const { id } = FIRM_ROLES.find((role) => role.name === name)!;
  return { id, name };
};
