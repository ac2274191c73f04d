/** A chat of the team. `id` is the group's id or, in a direct chat, the id of the other person. */
export type Chat = { id: string; isGroup: boolean };

/**
 * The request body of a team-chat message. A retry with the same `client_token` creates no
 * duplicate.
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
