/** Of the group, or of the other person. */
export type Chat = { id: string; isGroup: boolean };

/**
 * A message into a chat of the team, as the server takes it. Sent again under the same token, it arrives
 * once.
 */
export function chatForm(
  { id, isGroup }: Chat,
  message: string,
  client_token: string,
  space?: unknown,
): FormData {
  const form = new FormData();
  form.append('message', message);
  form.append('client_token', client_token);
  form.append('chat_type', isGroup ? 'group' : 'individual');
  form.append(isGroup ? 'chat_group_id' : 'incoming_person_id', id);
  if (space) form.append('workstation_id', String(space));
  return form;
}
