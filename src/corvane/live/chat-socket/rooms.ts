import type { Id } from '@/corvane/kit/messaging/records';

/**
 * The fields by which the server identifies a chat when a user joins it, types in it or reads it.
 */
export type ChatRoomTarget =
  | { chat_type: 'group'; chat_group_id: Id }
  | { chat_type: 'individual'; incoming_person_id: Id; outgoing_person_id: number };

/** The room id of a chat between two users, the same for both. Only `leave_room` takes this id. */
export function individualRoom(one: Id, other: Id): string {
  const [low, high] = [Number(one), Number(other)].sort((a, b) => a - b);
  return `individual_${low}_${high}`;
}
