/**
 * Whether a push notification is for the firm's staff. Members' notifications have a `tipo`; the
 * firm's have English keys.
 */
export const isForStaff = (data: Record<string, unknown>): boolean =>
  !data.tipo && !!(data.entity_type || data.action || data.type);
