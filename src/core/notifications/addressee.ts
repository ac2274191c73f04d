/**
 * Whether a phone's notification is for the firm's staff. The members' say in Spanish what they are about
 * (`tipo`), the firm's in English.
 */
export const isForStaff = (data: Record<string, unknown>): boolean =>
  !data.tipo && !!(data.entity_type || data.action || data.type);
